import { newHoldingId } from '../holdingEdit'
import { holdingsMergeMatch, isCashHolding } from '../holdingRules'
import { areOtherSecurities } from '../statementPrice'
import type { Holding, TickerData } from '../types'

export interface Purchase {
  quote: TickerData
  amount: number
  /** Whether the amount is a number of shares. Otherwise it is money in the security's currency. */
  inShares: boolean
  accountName?: string
  bookValue?: number
  /** Whether it was bought at the price of the quote. Otherwise nobody knows what shares without a cost have cost. */
  isAtQuotedPrice?: boolean
  /** Whether the price comes from a statement, because the market's price is missing or very different. */
  isPriceOfStatement?: boolean
}

const join = (held: Holding, added: Holding): Holding => {
  const { bookValue: costSoFar, ...rest } = held
  return {
    ...rest,
    shares: held.shares + added.shares,
    totalValue: held.totalValue + added.totalValue,
    ...(costSoFar !== undefined &&
      added.bookValue !== undefined && { bookValue: costSoFar + added.bookValue }),
  }
}

/**
 * The holdings with the purchase added; null for a purchase without a value, since a price of 0 would give endless
 * shares.
 */
export function withPurchase(
  holdings: readonly Holding[],
  purchase: Purchase,
  nowMs: number,
): Holding[] | null {
  const { quote, amount, inShares, accountName, bookValue, isAtQuotedPrice, isPriceOfStatement } = purchase
  const added: Holding = {
    id: newHoldingId(quote.ticker, nowMs, holdings),
    tickerData: quote,
    shares: inShares ? amount : amount / quote.price,
    totalValue: inShares ? amount * quote.price : amount,
    ...(accountName !== undefined && { accountName }),
    ...(Number.isFinite(bookValue) && { bookValue }),
    ...(isPriceOfStatement && { statementPrice: { price: quote.price, currency: quote.currency || 'CAD' } }),
  }
  const held = holdings.find(
    (holding) => holdingsMergeMatch(holding, added) && !areOtherSecurities(holding, added),
  )
  // Cash costs what it is worth.
  const costsItsValue = isAtQuotedPrice || isCashHolding(added)
  const lot = costsItsValue ? { bookValue: added.totalValue, ...added } : added
  const next = held ? join(held, lot) : added
  if (quote.price < 0 || !Number.isFinite(next.shares) || !Number.isFinite(next.totalValue)) return null
  return held ? holdings.map((holding) => (holding === held ? next : holding)) : [...holdings, next]
}
