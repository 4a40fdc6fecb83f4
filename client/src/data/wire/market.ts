/** Shares of 1, by name: { Technology: 0.31, … }. */
export type WeightingsWire = Record<string, number>

/** GET /quote/{ticker} */
export interface QuoteWire {
  ticker: string
  /** In the currency in which the security is traded. */
  price: number
  name?: string
  /** Three letters; absent means CAD. */
  currency?: string
  exchange?: string
  sector?: string
  country?: string
  /** Percent a year. */
  dividendYield?: number
  /** 0 is January. */
  dividendMonths?: number[]
  previousClose?: number
  openingPrice?: number
  lastClose?: number
  /** Whether the stock exchange of this security is open. */
  venueOpen?: boolean
  cachedAt?: string
  delayed?: boolean
  yearOpenPrice?: number
  weekLow52?: number
  weekHigh52?: number
  pe?: number
  beta?: number
  marketCap?: number
  eps?: number
  priceToBook?: number
  /** Percent. */
  roe?: number
  debtToEquity?: number
  /** Averages of the last 50 and 200 days. */
  sma50?: number
  sma200?: number
  /** "etf" for a fund. */
  instrumentType?: string
  sectorWeightings?: WeightingsWire
  countryWeightings?: WeightingsWire
  assetClassWeightings?: WeightingsWire
}

/** POST /quotes: at most 200 tickers a call. */
export interface QuotesRequestWire {
  tickers: string[]
}

export interface QuotesWire {
  quotes: Record<string, QuoteWire | { code: string }>
  pending: string[]
}

/** GET /exchange-rate */
export interface ExchangeRateWire {
  /** Canadian dollars for one US dollar. */
  rate?: number
  /** Canadian dollars for one unit of each currency. */
  rates?: Record<string, number>
  fallback?: boolean
  fetchedAt?: string
}

/** GET /search/{query} */
export interface SearchHitWire {
  symbol: string
  name: string
  type: string
  country: string | null
}

export type HistoryRange = '1d' | '1w' | '1mo' | '3mo' | '6mo' | 'ytd' | '1y' | '5y' | 'max'

/** GET /history/{ticker}?range= */
export interface HistoryWire {
  dates: string[]
  prices: number[]
  pctChange: number
  previousClose: number | null
  currency: string
  /** Why there is no history. */
  error?: string
}

/** GET /etf/mer/{ticker} */
export interface FundFeeWire {
  /** Percent a year. */
  mer: number
}

/** GET /market/vix */
export interface VolatilityWire {
  value: number
  asOf: string
  stale: boolean
}
