import { SearchCheck } from 'lucide-react'
import { STORAGE_KEYS } from '../../../data/storageKeys'
import type { FindingOutcome, MissionFinding } from '../../../data/wire/admin/mission'
import type { Language } from '../../../lib/language'
import { adminFetch } from '../../api/callAdmin'
import { useAdminGet } from '../../api/useAdminGet'
import { findingPromptItem } from '../prompt/buildPrompt'
import { formatAgoShort } from '../records/ago'
import { cutText, findingSummary } from '../records/findingText'
import { missionSourceLabel, patternClassLabel } from '../records/labels'
import { FindingDetails } from './FindingDetails'
import { FINDING_OUTCOME, FINDING_TEXTS } from './findingTexts'
import { sortFindings } from './sortRecords'
import { TriageCard } from './TriageCard'
import type { TriageKind } from './triageKind'

const MOST_OF_TITLE = 60

const isDecided = (outcome: string | null) => outcome === 'acted' || outcome === 'dismissed'

function subtitleOf(finding: MissionFinding, language: Language, isArchive: boolean) {
  const { source, pattern_class, file_path, line_number, outcome, resolved_at } = finding
  const isResolved = isArchive && outcome && outcome !== 'open'
  const about = [
    missionSourceLabel(source, language),
    pattern_class && patternClassLabel(pattern_class, language),
  ]
  const file = file_path && ` • ${file_path}${line_number === null ? '' : `:${line_number}`}`
  const end = isResolved && [
    FINDING_OUTCOME[isDecided(outcome) ? outcome : 'other'][language],
    resolved_at && formatAgoShort(resolved_at, language),
  ]
  const join = (parts: unknown[]) => parts.filter(Boolean).join(' · ')
  return join([join(about) + (file || ''), end && join(end)])
}

const FINDINGS: TriageKind<MissionFinding> = {
  name: 'finding',
  icon: SearchCheck,
  texts: FINDING_TEXTS,
  tags: {
    one: '[mission/resolve]',
    undo: '[mission/undo]',
    bulk: '[mission/bulk]',
    bulkUndo: '[mission/bulk-undo]',
    batch: '[mission/audit-batch-send-acted]',
    batchUndo: '[mission/audit-batch-undo]',
  },
  filterKeys: {
    sort: STORAGE_KEYS.missionFindingSort,
    severity: STORAGE_KEYS.missionFindingSeverity,
    source: STORAGE_KEYS.missionFindingSource,
  },
  firstSeverity: 'major',
  useList: ({ isArchive, limit, source }) =>
    useAdminGet('GET /admin/mission/audit-findings', {
      query: { limit, severity: 'all', resolved: isArchive ? 'true' : undefined, source },
    }),
  sort: sortFindings,
  send: (id, outcome) =>
    adminFetch('PATCH /admin/mission/audit-findings/:id/resolve', {
      id,
      // Findings have no "watch" button, so the outcome is never that.
      body: { outcome: outcome as FindingOutcome },
    }),
  formerOutcome: ({ outcome }) => (isDecided(outcome) ? outcome : null),
  nameOf: ({ finding_text }) => finding_text,
  titleOf: ({ finding_text }) => cutText(findingSummary(finding_text), MOST_OF_TITLE),
  subtitleOf,
  promptItem: findingPromptItem,
  Details: FindingDetails,
}

/** What the audits and watchers noticed, one by one. */
export const FindingsCard = ({ isArchive }: { isArchive: boolean }) => (
  <TriageCard kind={FINDINGS} isArchive={isArchive} />
)
