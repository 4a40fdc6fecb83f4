import type { LucideIcon } from 'lucide-react'
import type { ComponentType } from 'react'
import type { MissionList, TriageOutcome } from '../../../data/wire/admin/mission'
import type { Language } from '../../../lib/language'
import type { Request } from '../../../state/request/useRequest'
import type { PromptItem } from '../prompt/buildPrompt'
import type { PromptKind } from '../prompt/promptWords'
import type { SortMode } from './sortRecords'
import type { FilterKeys, SeverityFilter } from './useFilters'
import type { Triage } from './useTriage'

export interface TriageRecord {
  id: string
  severity: string
  source: string
}

interface ViewTexts {
  title: string
  subtitle: string
  empty: string
  emptyHint: string
}

/** The texts of one of the lists. */
interface KindTexts {
  help: string
  waiting: ViewTexts
  archive: ViewTexts
  noMatch: string
  select: (name: string) => string
  reopenHint: string
  actedBulk: string
  /** A message such as "Acted on: TFSA room". */
  done: (outcome: TriageOutcome, name: string) => string
  doneBulk: (outcome: 'acted' | 'dismissed', count: number) => string
  /** The message after several records were passed to the coding assistant. */
  doneBatch: (count: number) => string
  dismissConsequence: (count: number) => string
}

/** How warnings about failed requests begin. */
interface Tags {
  one: string
  undo: string
  bulk: string
  bulkUndo: string
  batch: string
  batchUndo: string
}

/** Everything in which the lists of decisions and findings differ. */
export interface TriageKind<T extends TriageRecord> {
  name: PromptKind
  icon: LucideIcon
  texts: Readonly<Record<Language, KindTexts>>
  tags: Tags
  filterKeys: FilterKeys
  firstSeverity: SeverityFilter
  useList: (wanted: { isArchive: boolean; limit: number; source?: string }) => Request<MissionList<T>>
  sort: (records: readonly T[], mode: SortMode) => readonly T[]
  /** Rejects if the request failed. */
  send: (id: string, outcome: TriageOutcome) => Promise<unknown>
  /** The decision before a record is reopened; null if an operator couldn't have made it. */
  formerOutcome: (record: T) => TriageOutcome | null
  /** The original text. */
  nameOf: (record: T) => string
  titleOf: (record: T, language: Language) => string
  subtitleOf: (record: T, language: Language, isArchive: boolean) => string
  promptItem: (record: T, language: Language) => PromptItem
  Details: ComponentType<{ record: T }>
  MoreActions?: ComponentType<{ record: T; triage: Triage<T> }>
}
