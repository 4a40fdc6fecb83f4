import type { RatesMap } from '../../exchangeRates/types'
import { costTogether } from '../cost'
import { newHoldingId } from '../holdingEdit'
import {
  asListed,
  holdingsMergeMatch,
  isCashHolding,
  isCashOfFile,
  isManuallyPriced,
  isReservedPseudoTicker,
} from '../holdingRules'
import { areOtherSecurities } from '../statementPrice'
import { keptTypedShares, typedSharesOf } from '../typedShares'
import type { ConvertedCost, Holding, TickerData } from '../types'
import { withValues } from '../withValues'

export interface Purchase {
  quote: TickerData
  amount: number
  /** Whether the amount is a number of shares. Otherwise it is money in the security's currency. */
  inShares: boolean
  accountName?: string
  bookValue?: number
  /** What was paid in another currency. */
  convertedCost?: ConvertedCost
  /** How many of the shares somebody typed, where the cost doesn't tell it. */
  typedShares?: number
  /** Whether it was bought at the price of the quote. Otherwise nobody knows what shares without a cost have cost. */
  isAtQuotedPrice?: boolean
  /** Whether the price comes from a statement, because the market's price is missing or very different. */
  isPriceOfStatement?: boolean
}

function join(held: Holding, added: Holding, rates: RatesMap): Holding {
  const shares = held.shares + added.shares
  const { ticker, price } = held.tickerData
  // Two deposits can have the same name, and each its own price.
  const hasOnePrice = price > 0 && isManuallyPriced(held) && !isReservedPseudoTicker(ticker)
  return withValues(held, {
    shares,
    // A typed price stays, so no refresh would correct a sum of two prices.
    totalValue: hasOnePrice ? shares * price : held.totalValue + added.totalValue,
    typedShares: keptTypedShares(typedSharesOf(held) + typedSharesOf(added)),
    ...costTogether(held, added, rates),
  })
}

/**
 * The holdings with the purchase added; null for a purchase without a value, since a price of 0 would give endless
 * shares.
 */
export function withPurchase(
  holdings: readonly Holding[],
  purchase: Purchase,
  nowMs: number,
  rates: RatesMap = { CAD: 1 },
): Holding[] | null {
  const { quote, amount, inShares, accountName, bookValue, convertedCost } = purchase
  const { typedShares, isAtQuotedPrice, isPriceOfStatement } = purchase
  const added: Holding = {
    id: newHoldingId(quote.ticker, nowMs, holdings),
    // A file can have something that no market knows.
    tickerData: quote._mayBeListed ? quote : asListed(quote),
    shares: inShares ? amount : amount / quote.price,
    totalValue: inShares ? amount * quote.price : amount,
    ...(typedShares !== undefined && { typedShares }),
    ...(accountName !== undefined && { accountName }),
    ...(Number.isFinite(bookValue) && { bookValue, ...(convertedCost && { convertedCost }) }),
    ...(isPriceOfStatement && { statementPrice: { price: quote.price, currency: quote.currency || 'CAD' } }),
  }
  const alike = holdings.filter(
    (holding) => holdingsMergeMatch(holding, added) && !areOtherSecurities(holding, added),
  )
  // An import replaces the cash of earlier files and leaves or names what somebody typed, such as a GIC at another bank. So
  // the two have rows of their own.
  const held = alike.find((holding) => isCashOfFile(holding) === isCashOfFile(added))
  // Cash costs what it is worth.
  const costsItsValue = isAtQuotedPrice || isCashHolding(added)
  const lot = costsItsValue ? { bookValue: added.totalValue, ...added } : added
  const next = held ? join(held, { ...lot, typedShares: typedSharesOf(added) }, rates) : added
  if (quote.price < 0 || !Number.isFinite(next.shares) || !Number.isFinite(next.totalValue)) return null
  return held ? holdings.map((holding) => (holding === held ? next : holding)) : [...holdings, next]
}
