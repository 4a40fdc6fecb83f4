import { isManuallyPriced } from './holdingRules'
import type { Holding } from './types'

const isPrice = (price: number | undefined): price is number =>
  price !== undefined && Number.isFinite(price) && price > 0

/**
 * A person's change to a holding. A price is taken only where no market gives one. A value that is no
 * finite number changes nothing: it would not survive being stored.
 */
export function applyHoldingEdit(
  holding: Holding,
  shares: number,
  bookValue?: number,
  price?: number,
): Holding {
  const tickerData =
    isPrice(price) && isManuallyPriced(holding)
      ? // All four, so that the day shows no change.
        { ...holding.tickerData, price, previousClose: price, openingPrice: price, lastClose: price }
      : holding.tickerData
  const totalValue = shares * (tickerData?.price ?? 0)
  if (!Number.isFinite(totalValue)) return holding
  return {
    ...holding,
    tickerData,
    shares,
    totalValue,
    ...(bookValue !== undefined && Number.isFinite(bookValue) && { bookValue }),
  }
}

/** An id that no holding has yet, also for rows that are added within one millisecond. */
export function newHoldingId(ticker: string, nowMs: number, holdings: readonly Holding[]): string {
  const taken = new Set(holdings.map(({ id }) => id))
  let time = nowMs
  while (taken.has(`${ticker}-${time}`)) time++
  return `${ticker}-${time}`
}
