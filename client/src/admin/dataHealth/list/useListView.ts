import { useState } from 'react'
import { STORAGE_KEYS } from '../../../data/storageKeys'
import { isRecord } from '../../../lib/record'
import { readJson, safeLocalStorage, writeKey } from '../../../services/storage/browserStorage'
import type { HealthGroup } from '../records/healthGroup'

type Collapsed = Record<HealthGroup, boolean>

const USUAL: Collapsed = { failed: false, pending: false, attention: false, ok: true }

export function loadCollapsedGroups(): Collapsed {
  const stored = readJson(safeLocalStorage(), STORAGE_KEYS.adminHealthGroups)
  return isRecord(stored) ? { ...USUAL, ...stored } : USUAL
}

export type ListView = ReturnType<typeof useListView>

/** How the operator has arranged the list. It outlives the reloads of the tab, which replace the list for a moment. */
export function useListView() {
  const [group, setGroup] = useState<HealthGroup | null>(null)
  const [collapsed, setCollapsed] = useState(loadCollapsedGroups)
  const [searches, setSearches] = useState<Partial<Record<HealthGroup, string>>>({})
  const [expanded, setExpanded] = useState<readonly string[]>([])
  return {
    /** The only one that is shown. */
    group,
    chooseGroup: setGroup,
    isCollapsed: (key: HealthGroup) => collapsed[key],
    toggleGroup(key: HealthGroup) {
      const next = { ...collapsed, [key]: !collapsed[key] }
      setCollapsed(next)
      writeKey(safeLocalStorage(), STORAGE_KEYS.adminHealthGroups, JSON.stringify(next))
    },
    searchOf: (key: HealthGroup) => searches[key] ?? '',
    search: (key: HealthGroup, text: string) => setSearches((now) => ({ ...now, [key]: text })),
    /** Sources that are up to date take one line until they are opened. */
    isExpanded: (key: string) => expanded.includes(key),
    toggleSource: (key: string) =>
      setExpanded((now) => (now.includes(key) ? now.filter((other) => other !== key) : [...now, key])),
  }
}
