import type { StorageKey } from '../../../data/storageKeys'
import type { SEVERITY_FILTERS } from '../records/labels'
import { usePersistentState } from '../usePersistentState'
import type { SortMode } from './sortRecords'

export type SeverityFilter = (typeof SEVERITY_FILTERS)[number]

export interface FilterKeys {
  sort: StorageKey
  severity: StorageKey
  source: StorageKey
}

/** How a list is sorted and filtered. The choice is kept on this device. */
export function useFilters(keys: FilterKeys, firstSeverity: SeverityFilter) {
  const [sort, setSort] = usePersistentState<SortMode>(keys.sort, 'severity')
  const [severity, setSeverity] = usePersistentState<SeverityFilter>(keys.severity, firstSeverity)
  const [source, setSource] = usePersistentState<string | null>(keys.source, null)
  return { sort, setSort, severity, setSeverity, source, setSource }
}

export type Filters = ReturnType<typeof useFilters>
