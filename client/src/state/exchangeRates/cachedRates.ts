import { STORAGE_KEYS } from '../../data/storageKeys'
import { isRecord } from '../../lib/record'
import {
  readJson,
  readKey,
  removeKey,
  safeLocalStorage,
  writeKey,
} from '../../services/storage/browserStorage'
import { isRate, isValidRatesMap } from './rates'
import type { RatesMap } from './types'

export const MARKET_SNAPSHOT_KEY = STORAGE_KEYS.marketSnapshot

export interface Rates {
  rate: number
  rates: RatesMap
  fetchedAt: Date
}

/** The last rates that were fetched, however old: they are closer to the truth than invented ones. */
export function readCachedRates(): Rates | null {
  const storage = safeLocalStorage()
  if (readKey(storage, MARKET_SNAPSHOT_KEY) === null) return null
  const stored = readJson(storage, MARKET_SNAPSHOT_KEY)
  const { rate, rates, fetchedAt } = isRecord(stored) ? stored : {}
  const time = new Date(typeof fetchedAt === 'string' ? fetchedAt : Number.NaN)
  if (!isRate(rate) || !isValidRatesMap(rates) || Number.isNaN(time.getTime())) {
    removeKey(storage, MARKET_SNAPSHOT_KEY)
    return null
  }
  return { rate, rates, fetchedAt: time }
}

interface FetchedRates {
  rate: number
  rates: RatesMap
  fallback: boolean
  fetchedAt: Date | null
}

/** Stores real rates only. False when the rates aren't real, or when the browser refused. */
export function writeCachedRates({ rate, rates, fallback, fetchedAt }: FetchedRates): boolean {
  if (fallback || !fetchedAt || !isRate(rate) || !isValidRatesMap(rates)) return false
  const text = JSON.stringify({ rate, rates, fetchedAt: fetchedAt.toISOString() })
  return writeKey(safeLocalStorage(), MARKET_SNAPSHOT_KEY, text)
}
