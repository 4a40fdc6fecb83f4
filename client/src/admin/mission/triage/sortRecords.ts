import type { MissionDecision, MissionFinding } from '../../../data/wire/admin/mission'
import { severityOrder } from '../records/labels'
import type { SORT_LABELS } from './texts'

export type SortMode = keyof typeof SORT_LABELS

interface Sortable {
  severity: string
  source: string
}

type Compare<T> = (a: T, b: T) => number

const compareTexts: Compare<string> = (a, b) => (a < b ? -1 : a > b ? 1 : 0)

const sortBy =
  <T extends Sortable>(timeOf: (record: T) => string | null) =>
  (records: readonly T[], mode: SortMode): readonly T[] => {
    // A record without a time counts as the oldest.
    const oldest: Compare<T> = (a, b) => compareTexts(timeOf(a) ?? '', timeOf(b) ?? '')
    const newest: Compare<T> = (a, b) => oldest(b, a)
    const modes: Partial<Record<string, Compare<T>>> = {
      severity: (a, b) => severityOrder(a.severity) - severityOrder(b.severity) || newest(a, b),
      newest,
      oldest,
      source: (a, b) => a.source.localeCompare(b.source),
    }
    // A stored order may not exist any more: then the backend's order is kept.
    const compare = Object.hasOwn(modes, mode) && modes[mode]
    return compare ? records.toSorted(compare) : records
  }

export const sortDecisions = sortBy<MissionDecision>(({ created_at }) => created_at)
export const sortFindings = sortBy<MissionFinding>(({ audit_run_at }) => audit_run_at)
