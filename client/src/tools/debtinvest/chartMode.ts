import { useEffect, useState } from 'react'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { readKey, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'
import type { ChartMode } from './calculation'

/** "differenceGap" is a former name of this chart, and may still be stored. */
const INVESTMENTS = ['investments', 'differenceGap']

/** Which of the two charts this device shows. */
export function useChartMode() {
  const key = STORAGE_KEYS.debtInvestChart
  const [mode, setMode] = useState<ChartMode>(() =>
    INVESTMENTS.includes(readKey(safeLocalStorage(), key) ?? '') ? 'investments' : 'netWorth',
  )
  useEffect(() => {
    writeKey(safeLocalStorage(), key, mode)
  }, [key, mode])
  return [mode, setMode] as const
}
