import type { SnapshotEntryWire } from '../../data/wire/assistant'
import type { Holding } from '../../state/portfolio/types'

/** What the assistant is told. Each field is named here, so that nothing else of a holding is ever sent. */
export const snapshotOf = (holdings: readonly Holding[]): SnapshotEntryWire[] =>
  holdings.map(({ tickerData, shares, totalValue, accountName }) => ({
    ticker: tickerData.ticker,
    name: tickerData.name,
    sector: tickerData.sector,
    country: tickerData.country,
    currency: tickerData.currency,
    dividendYield: tickerData.dividendYield,
    price: tickerData.price,
    shares,
    totalValue,
    accountName: accountName || null,
  }))
