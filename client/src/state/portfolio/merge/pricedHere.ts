import { isManuallyPriced } from '../holdingRules'
import { hasSameContent } from '../signature'
import type { Holding } from '../types'

/**
 * The account's rows. If a row was sent with the price of a file, or with a first price that was never renewed, and got a
 * market price here since, this device's row is used: the market may have named another currency, to which the cost was
 * then converted.
 */
export function withRowsPricedHere(cloudRows: readonly Holding[], here: readonly Holding[]): Holding[] {
  const byId = new Map(here.map((row) => [row.id, row]))
  return cloudRows.map((row) => {
    const ours = byId.get(row.id)
    const isPricedSince = ours?.tickerData?.cachedAt && (!row.tickerData?.cachedAt || isManuallyPriced(row))
    return ours && isPricedSince && hasSameContent([ours], [row]) ? ours : row
  })
}
