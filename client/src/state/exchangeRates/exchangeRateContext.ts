import { createContext, useContext } from 'react'
import { isWithin } from '../../lib/isWithin'
import { DEFAULT_RATES, DEFAULT_USD_RATE } from './rates'
import type { RatesMap } from './types'

export interface ExchangeRateContextValue {
  /** Canadian dollars for a US dollar. */
  rate: number
  rates: RatesMap
  /** The rates are an estimate: made up, or what the backend had left from earlier. */
  fallback: boolean
  /** When they were taken; null for made-up ones. Fetched rates stay in use until there are newer ones. */
  fetchedAt: Date | null
  /** Both answer whether recent rates are in use afterwards; the first asks only when they aren't. */
  refetch: () => Promise<boolean>
  refetchNow: () => Promise<boolean>
}

const notFetched = async () => false

export const ExchangeRateContext = createContext<ExchangeRateContextValue>({
  rate: DEFAULT_USD_RATE,
  rates: DEFAULT_RATES,
  fallback: true,
  fetchedAt: null,
  refetch: notFetched,
  refetchNow: notFetched,
})

const RECENT_MS = 6 * 3_600_000

export const areRatesRecent = (
  { fallback, fetchedAt }: Pick<ExchangeRateContextValue, 'fallback' | 'fetchedAt'>,
  nowMs = Date.now(),
) => !fallback && fetchedAt !== null && isWithin(RECENT_MS, fetchedAt.getTime(), nowMs)

export const useExchangeRate = () => useContext(ExchangeRateContext)
