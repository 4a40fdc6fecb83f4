import { isCashHolding, isManuallyPriced } from './holdingRules'
import type { Holding } from './types'

const isPrice = (price: number | undefined): price is number =>
  price !== undefined && Number.isFinite(price) && price > 0

/** What so many shares cost at the average that was paid; undefined where nobody knows. */
export const costAtAverage = ({ bookValue, shares: held }: Holding, shares: number) =>
  bookValue !== undefined && held > 0 ? (bookValue / held) * shares : undefined

/** Money that is put into an account is no gain, and what is taken out no loss: the cost goes along with the balance. */
const costAfter = (holding: Holding, shares: number) =>
  isCashHolding(holding) ? costAtAverage(holding, shares) : undefined

/**
 * A person's change to a holding; what is undefined stays. A price is taken only where no market gives one. A value
 * that is no finite number changes nothing: it would not survive being stored.
 */
export function applyHoldingEdit(
  holding: Holding,
  shares = holding.shares,
  bookValue = costAfter(holding, shares),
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
