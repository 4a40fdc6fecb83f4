/** Stands in for the ticker of cash, which no market lists. Each unit costs 1. */
export const CASH_HOLDING_TICKER = 'UNLISTED-CASH'

/** Each currency has its own ticker, so that two balances of one account are never added up as one. */
export const cashTickerFor = (currency: string) =>
  currency !== 'CAD' && /^[A-Z]{3}$/.test(currency)
    ? `${CASH_HOLDING_TICKER}-${currency}`
    : CASH_HOLDING_TICKER

export const isCashTicker = (ticker: unknown) =>
  typeof ticker === 'string' && ticker.startsWith(CASH_HOLDING_TICKER)

/** Undefined for the ticker of Canadian cash, and for any that isn't cash. */
export const currencyOfCashTicker = (ticker: string) =>
  isCashTicker(ticker) ? /-([A-Z]{3})$/.exec(ticker)?.[1] : undefined
