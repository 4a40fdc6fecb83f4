import { useState } from 'react'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { isRecord } from '../../lib/record'
import { readJson, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'
import type { AdminNavGroupKey } from './tabs'

type CollapsedGroups = Partial<Record<AdminNavGroupKey, boolean>>

/** Which groups of the menu are folded; none when nothing usable is stored. */
function loadAdminNavCollapsed(): CollapsedGroups {
  const stored = readJson(safeLocalStorage(), STORAGE_KEYS.adminNavCollapsed)
  return isRecord(stored) ? (stored as CollapsedGroups) : {}
}

export function useCollapsedGroups() {
  const [collapsed, setCollapsed] = useState(loadAdminNavCollapsed)
  const toggle = (group: AdminNavGroupKey) => {
    const next = { ...collapsed, [group]: collapsed[group] !== true }
    setCollapsed(next)
    writeKey(safeLocalStorage(), STORAGE_KEYS.adminNavCollapsed, JSON.stringify(next))
  }
  return { isCollapsed: (group: AdminNavGroupKey) => collapsed[group] === true, toggle }
}
