import { newHoldingId } from '../holdingEdit'
import { holdingsMergeMatch } from '../holdingRules'
import type { Holding, TickerData } from '../types'

interface Purchase {
  quote: TickerData
  amount: number
  /** The amount counts shares, or else money in the security's currency. */
  inShares: boolean
  accountName?: string
  bookValue?: number
}

const join = (held: Holding, added: Holding): Holding => {
  const { bookValue: _replaced, ...rest } = held
  const isCostKnown = held.bookValue !== undefined && added.bookValue !== undefined
  return {
    ...rest,
    shares: held.shares + added.shares,
    totalValue: held.totalValue + added.totalValue,
    ...(isCostKnown && { bookValue: (held.bookValue ?? 0) + (added.bookValue ?? 0) }),
  }
}

/** The holdings with the purchase; null for one that has no value: a price of 0 buys endless shares. */
export function withPurchase(
  holdings: readonly Holding[],
  purchase: Purchase,
  nowMs: number,
): Holding[] | null {
  const { quote, amount, inShares, accountName, bookValue } = purchase
  const shares = inShares ? amount : amount / quote.price
  const totalValue = inShares ? amount * quote.price : amount
  if (quote.price < 0 || !Number.isFinite(shares) || !Number.isFinite(totalValue)) return null
  const added: Holding = {
    id: newHoldingId(quote.ticker, nowMs, holdings),
    tickerData: quote,
    shares,
    totalValue,
    ...(accountName !== undefined && { accountName }),
    ...(bookValue !== undefined && { bookValue }),
  }
  const same = holdings.findIndex((holding) => holdingsMergeMatch(holding, added))
  return same < 0
    ? [...holdings, added]
    : holdings.map((holding, index) => (index === same ? join(holding, added) : holding))
}
