import { useEffect, useState } from 'react'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { readKey, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'

export type ReturnPeriod = 'total' | 'ytd'

/** The person's choice. The card may show the other one for a while; that changes nothing here. */
export function useReturnPeriod() {
  const [period, setPeriod] = useState<ReturnPeriod>(() =>
    readKey(safeLocalStorage(), STORAGE_KEYS.returnPeriod) === 'ytd' ? 'ytd' : 'total',
  )
  useEffect(() => void writeKey(safeLocalStorage(), STORAGE_KEYS.returnPeriod, period), [period])
  return [period, setPeriod] as const
}
