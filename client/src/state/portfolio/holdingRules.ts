import { holdingCurrency } from '../exchangeRates/rates'
import { isCashTicker } from './cashTicker'
import type { Holding } from './types'

export const STANDARD_ACCOUNT = 'Standard'
export const MAX_CONSECUTIVE_QUOTE_FAILURES = 3

export const accountOf = ({ accountName }: Holding) => accountName || STANDARD_ACCOUNT

export const isCashHolding = (holding: Holding) => isCashTicker(holding.tickerData?.ticker)

/** Tickers that name nothing on a market. */
export const isReservedPseudoTicker = (ticker: unknown) =>
  typeof ticker === 'string' && (ticker.startsWith('PRIVATE-EQ') || ticker.startsWith('UNLISTED'))

const isUnknown = (fact: string | undefined) => !fact || fact === 'Unknown'

/** No market prices it. */
export const isNonTradable = ({ tickerData }: Holding) =>
  !!tickerData &&
  (isReservedPseudoTicker(tickerData.ticker) ||
    (isUnknown(tickerData.country) && isUnknown(tickerData.sector)))

export const isManualHolding = (holding: Holding) =>
  isNonTradable(holding) || holding.tickerData?._quoteFailed === true

/** The person types its price. */
export const isManuallyPriced = (holding: Holding) => isNonTradable(holding) && !isCashHolding(holding)

export const shouldSkipQuoteRefresh = (holding: Holding, { force = false }: { force?: boolean } = {}) =>
  (isNonTradable(holding) && !holding.tickerData._mayBeListed) ||
  (!force && (holding.tickerData?._quoteFailCount ?? 0) >= MAX_CONSECUTIVE_QUOTE_FAILURES)

/** The same position: adding one to the other makes no new row. */
export const holdingsMergeMatch = (a: Holding, b: Holding) =>
  a.tickerData?.ticker === b.tickerData?.ticker &&
  a.accountName === b.accountName &&
  holdingCurrency(a) === holdingCurrency(b)
