import { conversionAtAverage } from './cost'
import { isCashHolding, isManuallyPriced } from './holdingRules'
import { keptTypedShares, typedSharesOf } from './typedShares'
import type { Holding } from './types'
import { withValues } from './withValues'

const isPrice = (price: number | undefined): price is number =>
  price !== undefined && Number.isFinite(price) && price > 0

/** What that many shares cost at the average price that was paid; undefined when the cost isn't known. */
export const costAtAverage = ({ bookValue, shares: held }: Holding, shares: number) =>
  bookValue !== undefined && held > 0 ? (bookValue / held) * shares : undefined

/**
 * Money that is paid into an account isn't a gain, and money that is taken out isn't a loss. So the cost of cash
 * changes with its balance.
 */
const costAfter = (holding: Holding, shares: number) =>
  isCashHolding(holding) ? costAtAverage(holding, shares) : undefined

/**
 * A person's change to a holding; fields that are undefined stay as they are. A price is accepted only for a holding
 * that no market prices. A value that isn't a finite number is ignored, since it couldn't be stored.
 */
export function applyHoldingEdit(
  holding: Holding,
  shares = holding.shares,
  bookValue = costAfter(holding, shares),
  price?: number,
): Holding {
  const tickerData =
    isPrice(price) && isManuallyPriced(holding)
      ? withValues(holding.tickerData, {
          price,
          // So that the day shows no change.
          previousClose: price,
          openingPrice: price,
          lastClose: price,
          // Otherwise, another device with an earlier version would put the market's price in its place.
          _mayBeListed: undefined,
        })
      : holding.tickerData
  const totalValue = shares * (tickerData?.price ?? 0)
  if (!Number.isFinite(totalValue)) return holding
  const typedShares = keptTypedShares(typedSharesOf(holding) + shares - holding.shares)
  const edited = withValues(holding, { tickerData, shares, totalValue, typedShares })
  if (bookValue === undefined || !Number.isFinite(bookValue)) return edited
  const isAtAverage = bookValue === costAtAverage(holding, shares)
  const convertedCost = isAtAverage ? conversionAtAverage(holding, shares, bookValue) : undefined
  return { ...edited, bookValue, ...(convertedCost && { convertedCost }) }
}

/** An id that no other holding has, also when several rows are added within one millisecond. */
export function newHoldingId(ticker: string, nowMs: number, holdings: readonly Holding[]): string {
  const taken = new Set(holdings.map(({ id }) => id))
  let time = nowMs
  while (taken.has(`${ticker}-${time}`)) time++
  return `${ticker}-${time}`
}
