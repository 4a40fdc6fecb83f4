import { useState } from 'react'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { isRecord } from '../../lib/record'
import { readJson, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'

export type DashboardSection =
  'holdingsList' | 'allocation' | 'projections' | 'dividendCalendar' | 'feeAnalysis' | 'overlap'

type Collapsed = Partial<Record<DashboardSection, boolean>>

/** Only the holdings are open at first. */
const DEFAULTS: Collapsed = {
  holdingsList: false,
  allocation: true,
  projections: true,
  dividendCalendar: true,
  feeAnalysis: true,
}

/** Which sections of the dashboard are closed, remembered on this device. */
export function useSections() {
  const [collapsed, setCollapsed] = useState<Collapsed>(() => {
    const stored = readJson(safeLocalStorage(), STORAGE_KEYS.dashboardCollapsed)
    return { ...DEFAULTS, ...(isRecord(stored) ? stored : {}) }
  })
  return {
    isCollapsed: (section: DashboardSection) => collapsed[section] === true,
    toggle(section: DashboardSection) {
      const next = { ...collapsed, [section]: collapsed[section] !== true }
      setCollapsed(next)
      writeKey(safeLocalStorage(), STORAGE_KEYS.dashboardCollapsed, JSON.stringify(next))
    },
  }
}
