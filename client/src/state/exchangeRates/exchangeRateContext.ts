import { createContext, useContext } from 'react'
import { isWithin } from '../../lib/isWithin'
import { DEFAULT_RATES, DEFAULT_USD_RATE } from './rates'
import type { RatesMap } from './types'

export type RatesInUse = Pick<ExchangeRateContextValue, 'rates' | 'fetchedAt'>

export interface ExchangeRateContextValue {
  /** Canadian dollars for one US dollar. */
  rate: number
  rates: RatesMap
  /** Whether the rates are only an estimate: invented, or old ones that the backend still had. */
  fallback: boolean
  /** When the rates were fetched; null for invented ones. Fetched rates stay in use until there are newer ones. */
  fetchedAt: Date | null
  /** Both resolve to whether recent rates are in use afterwards. `refetch` sends a request only when they aren't. */
  refetch: () => Promise<boolean>
  refetchNow: () => Promise<boolean>
  /** For work that goes on after the screen that began it was drawn. */
  ratesInUse: () => RatesInUse
}

const notFetched = async () => false

export const ExchangeRateContext = createContext<ExchangeRateContextValue>({
  rate: DEFAULT_USD_RATE,
  rates: DEFAULT_RATES,
  fallback: true,
  fetchedAt: null,
  refetch: notFetched,
  refetchNow: notFetched,
  ratesInUse: () => ({ rates: DEFAULT_RATES, fetchedAt: null }),
})

const RECENT_MS = 6 * 3_600_000

export const areRatesRecent = (
  { fallback, fetchedAt }: Pick<ExchangeRateContextValue, 'fallback' | 'fetchedAt'>,
  nowMs = Date.now(),
) => !fallback && fetchedAt !== null && isWithin(RECENT_MS, fetchedAt.getTime(), nowMs)

export const useExchangeRate = () => useContext(ExchangeRateContext)
