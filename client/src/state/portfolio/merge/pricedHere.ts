import { hasSameContent } from '../signature'
import type { Holding } from '../types'

/**
 * The cloud's rows. One that was sent with the price of a file, and has had the market's here since, is ours: that price
 * may have told another currency, and converted what was paid.
 */
export function withRowsPricedHere(cloudRows: readonly Holding[], here: readonly Holding[]): Holding[] {
  const byId = new Map(here.map((row) => [row.id, row]))
  return cloudRows.map((row) => {
    const ours = byId.get(row.id)
    const isPricedSince = ours?.tickerData?.cachedAt && !row.tickerData?.cachedAt
    return ours && isPricedSince && hasSameContent([ours], [row]) ? ours : row
  })
}
