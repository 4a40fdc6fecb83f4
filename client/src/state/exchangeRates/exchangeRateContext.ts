import { createContext, useContext } from 'react'
import { DEFAULT_RATES, DEFAULT_USD_RATE } from './rates'
import type { RatesMap } from './types'

export interface ExchangeRateContextValue {
  /** Canadian dollars for a US dollar. */
  rate: number
  rates: RatesMap
  /** The rates aren't real ones. */
  fallback: boolean
  fetchedAt: Date | null
  /** Both answer whether fetched rates are in use afterwards; the first is content with rates of some hours ago. */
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

export const useExchangeRate = () => useContext(ExchangeRateContext)
