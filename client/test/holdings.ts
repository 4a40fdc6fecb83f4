import type { Holding, Portfolio } from '../src/state/portfolio/types'

/** A holding of a listed fund, unless the changes say otherwise. */
export function holding(
  ticker: string,
  shares: number,
  changes: Partial<Holding> = {},
  quote: object = {},
): Holding {
  const tickerData = { ticker, price: 10, currency: 'CAD', country: 'Canada', sector: 'ETF', ...quote }
  return {
    id: `${ticker}-${changes.accountName ?? ''}`,
    tickerData,
    shares,
    totalValue: shares * tickerData.price,
    ...changes,
  }
}

export const cash = (amount: number, currency = 'CAD', changes: Partial<Holding> = {}): Holding =>
  holding(currency === 'CAD' ? 'UNLISTED-CASH' : `UNLISTED-CASH-${currency}`, amount, changes, {
    price: 1,
    currency,
    country: 'Cash',
    sector: 'Cash',
  })

export const portfolio = (
  id: string,
  holdings: Holding[] = [],
  changes: Partial<Portfolio> = {},
): Portfolio => ({
  id,
  name: id,
  holdings,
  deletedAt: null,
  ...changes,
})
