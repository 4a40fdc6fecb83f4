import { type ReactNode, useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { tickerService } from '../../services/market/tickerService'
import { MARKET_SNAPSHOT_MAX_AGE_MS, readCachedRates, writeCachedRates } from './cachedRates'
import { ExchangeRateContext, type ExchangeRateContextValue } from './exchangeRateContext'
import { DEFAULT_RATES, DEFAULT_USD_RATE } from './rates'

type Rates = Pick<ExchangeRateContextValue, 'rate' | 'rates' | 'fallback' | 'fetchedAt'>

/** What a table is worth. Those that only the client made up have no time of their own. */
const MADE_UP = 0
const KEPT_BY_BACKEND = 1
const REAL = 2

const atStart = (): Rates => ({
  rate: DEFAULT_USD_RATE,
  rates: DEFAULT_RATES,
  fetchedAt: null,
  ...readCachedRates(Date.now()),
  fallback: false,
})

function useRates(): ExchangeRateContextValue {
  const [shown, setShown] = useState(atStart)
  const current = useRef(shown)
  const lastFetchMs = useRef(shown.fetchedAt?.getTime() ?? null)
  const worth = useRef(shown.fetchedAt ? REAL : MADE_UP)
  const isFetching = useRef(false)

  const show = useCallback((next: Rates) => {
    current.current = next
    setShown(next)
    return !next.fallback
  }, [])

  const fetchRates = useCallback(async () => {
    const result = await tickerService.getExchangeRate()
    const known = current.current
    if (result.rateLimited) {
      return lastFetchMs.current === null ? show({ ...known, fallback: true }) : !known.fallback
    }
    const ownTime = new Date(result.fetchedAt ?? Number.NaN)
    const isDated = !Number.isNaN(ownTime.getTime())
    const newWorth = result.fallback ? (isDated ? KEPT_BY_BACKEND : MADE_UP) : REAL
    if (newWorth < worth.current) {
      // Real rates of some hours ago are worth more than made-up ones: without them foreign holdings would vanish.
      lastFetchMs.current = null
      return show({ ...known, fallback: true })
    }
    worth.current = newWorth
    const fetchedAt = isDated ? ownTime : new Date()
    lastFetchMs.current = result.fallback ? null : fetchedAt.getTime()
    writeCachedRates(result)
    const { rate, rates, fallback } = result
    return show({ rate, rates, fallback, fetchedAt })
  }, [show])

  const refetchNow = useCallback(async () => {
    if (isFetching.current) return !current.current.fallback
    isFetching.current = true
    try {
      return await fetchRates()
    } catch {
      return false
    } finally {
      isFetching.current = false
    }
  }, [fetchRates])

  const refetch = useCallback(async () => {
    const isRecent =
      lastFetchMs.current !== null && Date.now() - lastFetchMs.current < MARKET_SNAPSHOT_MAX_AGE_MS
    return isRecent ? !current.current.fallback : refetchNow()
  }, [refetchNow])

  return useMemo(() => ({ ...shown, refetch, refetchNow }), [shown, refetch, refetchNow])
}

/** The one owner of the exchange rates; every total is in Canadian dollars. */
export function ExchangeRateProvider({ children }: { children: ReactNode }) {
  const value = useRates()
  const { refetch } = value
  useEffect(() => {
    void refetch()
  }, [refetch])
  return <ExchangeRateContext value={value}>{children}</ExchangeRateContext>
}
