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

/**
 * How the operator has arranged the list. It is kept when the tab loads again, which replaces the list for a moment.
 */
export function useListView() {
  const [group, setGroup] = useState<HealthGroup | null>(null)
  const [collapsed, setCollapsed] = useState(loadCollapsedGroups)
  const [searches, setSearches] = useState<Partial<Record<HealthGroup, string>>>({})
  const [expanded, setExpanded] = useState<readonly string[]>([])
  return {
    /** The only group that is shown; null for all. */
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
    /** A source that is up to date is a single line until it is opened. */
    isExpanded: (key: string) => expanded.includes(key),
    toggleSource: (key: string) =>
      setExpanded((now) => (now.includes(key) ? now.filter((other) => other !== key) : [...now, key])),
  }
}
