import { useEffect, useState } from 'react'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { readKey, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'

export type ReturnPeriod = 'total' | 'ytd'

/** The person's choice, which is remembered. The card may show the other period for a while without changing it. */
export function useReturnPeriod() {
  const [period, setPeriod] = useState<ReturnPeriod>(() =>
    readKey(safeLocalStorage(), STORAGE_KEYS.returnPeriod) === 'ytd' ? 'ytd' : 'total',
  )
  useEffect(() => void writeKey(safeLocalStorage(), STORAGE_KEYS.returnPeriod, period), [period])
  return [period, setPeriod] as const
}
