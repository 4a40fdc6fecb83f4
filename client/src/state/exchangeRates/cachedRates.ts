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
export const MARKET_SNAPSHOT_MAX_AGE_MS = 6 * 3_600_000

export interface Rates {
  rate: number
  rates: RatesMap
  fetchedAt: Date
}

/** Rates of a few hours ago at most. A damaged record is removed, an old one stays. */
export function readCachedRates(nowMs: number): Rates | null {
  const storage = safeLocalStorage()
  if (readKey(storage, MARKET_SNAPSHOT_KEY) === null) return null
  const stored = readJson(storage, MARKET_SNAPSHOT_KEY)
  const { rate, rates, fetchedAt } = isRecord(stored) ? stored : {}
  const time = new Date(typeof fetchedAt === 'string' ? fetchedAt : Number.NaN)
  if (!isRate(rate) || !isValidRatesMap(rates) || Number.isNaN(time.getTime())) {
    removeKey(storage, MARKET_SNAPSHOT_KEY)
    return null
  }
  const ageMs = Math.max(0, nowMs - time.getTime())
  return ageMs > MARKET_SNAPSHOT_MAX_AGE_MS ? null : { rate, rates, fetchedAt: time }
}

interface FetchedRates {
  rate: number
  rates: RatesMap
  fallback: boolean
  fetchedAt: Date | string | null
}

/** Keeps real rates only. False when there was nothing to keep, or the browser refused. */
export function writeCachedRates({ rate, rates, fallback, fetchedAt }: FetchedRates): boolean {
  const time = new Date(fetchedAt ?? Number.NaN)
  if (fallback || !isRate(rate) || !isValidRatesMap(rates) || Number.isNaN(time.getTime())) return false
  const text = JSON.stringify({ rate, rates, fetchedAt: time.toISOString() })
  return writeKey(safeLocalStorage(), MARKET_SNAPSHOT_KEY, text)
}
