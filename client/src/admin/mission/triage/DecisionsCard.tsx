import { Scale } from 'lucide-react'
import { STORAGE_KEYS } from '../../../data/storageKeys'
import type { MissionDecision, TriageOutcome } from '../../../data/wire/admin/mission'
import type { Language } from '../../../lib/language'
import { adminFetch } from '../../api/callAdmin'
import { useAdminGet } from '../../api/useAdminGet'
import { decisionPromptItem } from '../prompt/buildPrompt'
import { formatAgoShort } from '../records/ago'
import { decisionRowTitle, subjectOf } from '../records/decisionTitle'
import { missionSourceLabel, patternClassLabel } from '../records/labels'
import { DecisionActions } from './DecisionActions'
import { DecisionDetails } from './DecisionDetails'
import { DECISION_STATUS, DECISION_TEXTS } from './decisionTexts'
import { sortDecisions } from './sortRecords'
import { TriageCard } from './TriageCard'
import type { TriageKind } from './triageKind'

const FORMER_OUTCOMES: Partial<Record<string, TriageOutcome>> = { approved: 'acted', snoozed: 'watching' }

function subtitleOf(decision: MissionDecision, language: Language, isArchive: boolean) {
  const { source, patternClass } = subjectOf(decision)
  const { status, decision_made_at: decidedAt } = decision
  const isDecided = isArchive && status && status !== 'pending'
  const word = status === 'approved' || status === 'snoozed' ? status : 'other'
  return [
    missionSourceLabel(source, language),
    patternClass && patternClassLabel(patternClass, language),
    isDecided && DECISION_STATUS[word][language],
    isDecided && decidedAt && formatAgoShort(decidedAt, language),
  ]
    .filter(Boolean)
    .join(' · ')
}

const DECISIONS: TriageKind<MissionDecision> = {
  name: 'decision',
  icon: Scale,
  texts: DECISION_TEXTS,
  tags: {
    one: '[mission/triage]',
    undo: '[mission/decision-undo]',
    bulk: '[mission/decision-bulk]',
    bulkUndo: '[mission/decision-bulk-undo]',
    batch: '[mission/batch-send-acted]',
    batchUndo: '[mission/batch-undo]',
  },
  filterKeys: {
    sort: STORAGE_KEYS.missionDecisionSort,
    severity: STORAGE_KEYS.missionDecisionSeverity,
    source: STORAGE_KEYS.missionDecisionSource,
  },
  firstSeverity: 'all',
  useList: ({ isArchive, limit, source }) =>
    useAdminGet('GET /admin/mission/decisions', {
      query: { status: isArchive ? 'archive' : 'pending', limit, source },
    }),
  sort: sortDecisions,
  send: (id, outcome) => adminFetch('PATCH /admin/mission/decisions/:id/triage', { id, body: { outcome } }),
  formerOutcome: ({ status }) => FORMER_OUTCOMES[status] ?? 'dismissed',
  nameOf: ({ title }) => title,
  titleOf: decisionRowTitle,
  subtitleOf,
  promptItem: decisionPromptItem,
  Details: DecisionDetails,
  MoreActions: DecisionActions,
}

/** Patterns that came up again and again. */
export const DecisionsCard = ({ isArchive }: { isArchive: boolean }) => (
  <TriageCard kind={DECISIONS} isArchive={isArchive} />
)
