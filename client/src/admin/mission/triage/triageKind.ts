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

/** What a list says of its own records. */
interface KindTexts {
  help: string
  waiting: ViewTexts
  archive: ViewTexts
  noMatch: string
  select: (name: string) => string
  reopenHint: string
  actedBulk: string
  /** "Acted on: TFSA room" */
  done: (outcome: TriageOutcome, name: string) => string
  doneBulk: (outcome: 'acted' | 'dismissed', count: number) => string
  /** After several went to the coding assistant. */
  doneBatch: (count: number) => string
  dismissConsequence: (count: number) => string
}

/** What begins the warnings about requests that failed. */
interface Tags {
  one: string
  undo: string
  bulk: string
  bulkUndo: string
  batch: string
  batchUndo: string
}

/** What tells the list of decisions from that of findings. */
export interface TriageKind<T extends TriageRecord> {
  name: PromptKind
  icon: LucideIcon
  texts: Readonly<Record<Language, KindTexts>>
  tags: Tags
  filterKeys: FilterKeys
  firstSeverity: SeverityFilter
  useList: (wanted: { isArchive: boolean; limit: number; source?: string }) => Request<MissionList<T>>
  sort: (records: readonly T[], mode: SortMode) => readonly T[]
  /** Fails when it didn't go through. */
  send: (id: string, outcome: TriageOutcome) => Promise<unknown>
  /** What was decided before it is reopened; null for what no operator can decide. */
  formerOutcome: (record: T) => TriageOutcome | null
  /** As it was written. */
  nameOf: (record: T) => string
  titleOf: (record: T, language: Language) => string
  subtitleOf: (record: T, language: Language, isArchive: boolean) => string
  promptItem: (record: T, language: Language) => PromptItem
  Details: ComponentType<{ record: T }>
  MoreActions?: ComponentType<{ record: T; triage: Triage<T> }>
}
