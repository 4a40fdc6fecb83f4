import type { Done } from './exchange'

/**
 * What an operator decides about an item. "open" takes the decision back. Only a `MissionDecision` can be "watching".
 */
export type TriageOutcome = 'acted' | 'watching' | 'dismissed' | 'open'
export type FindingOutcome = Exclude<TriageOutcome, 'watching'>

/** Something that the watchers and audits have noticed. */
export interface MissionFinding {
  id: string
  /** Either free text, or a text that also holds the account, the platform and so on: see `findingText.ts`. */
  finding_text: string
  severity: string
  source: string
  pattern_class: string | null
  theme: string | null
  proposed_angle: string | null
  talvo_relevance: string | null
  /** How many sources report the same. */
  corroboration_count: number | null
  file_path: string | null
  line_number: number | null
  external_url: string | null
  audit_run_at: string | null
  /** A `FindingOutcome`, or another word for what happened to it without an operator. */
  outcome: string | null
  resolved_at: string | null
}

/** A subject that came up so often that somebody has to decide about it. */
export interface MissionDecision {
  id: string
  title: string
  source: string
  pattern_class: string | null
  severity: string
  created_at: string | null
  /** "pending", then "approved", "snoozed" or another. */
  status: string
  decision_made_at: string | null
  proposed_action: string | null
  related_prd_path: string | null
  /** A draft of requirements that was written for the decision. */
  auto_prd_body: string | null
  auto_prd_lint_status: string | null
  auto_prd_lint_report: { violations?: { severity: string }[] } | null
  auto_prd_lint_rules_version: number | null
}

/** A draft that waits to be approved. */
export interface MissionContentItem {
  id: string
  title: string
  /** For example "newsletter" or "social-thread". */
  kind: string
}

/** A page of another website that is watched for changes. */
export interface MissionTrigger {
  id: string
  label: string
  entity_kind: string
  last_change_at: string | null
  url: string | null
}

interface CountsBySeverity {
  total?: number
  bySeverity: Record<string, number>
}

/** Counts that are missing are unknown, not zero. */
export interface MissionStatus {
  pendingDecisions: CountsBySeverity
  unresolvedFindings: CountsBySeverity
  contentDrafts?: number
  activeTriggers: { total?: number }
  /** Pages that can't be watched any more. */
  staleTriggers: { total: number; slugs: string[] } | null
  latestBlocker: { title: string } | null
  latestRun: { ran_at: string; source: string; findings_inserted?: number } | null
}

/** How many findings have got their theme, angle and so on. */
export interface MissionEnrichmentStatus {
  overall: { total: number; fully_enriched: number }
  done: boolean
  percent_fully_enriched: number
}

interface CronRun {
  healthy: boolean
  last_run_at: string | null
  hours_ago: number | null
}

export interface MissionCronHealth {
  daily_triggers: CronRun & { runs_24h: number }
  weekly_growth: CronRun & {
    /** What each check has proposed. */
    summary: { G1: number; G3: number; G8: number; total_proposed: number } | null
  }
}

/** Findings of the social watch that nobody has rated. */
export interface MissionVerdictDebt {
  missing_verdict: number
  oldest_missing_at: string | null
}

export interface PrdApprovalResult {
  already_approved: boolean
  /** The file name that the draft was given. */
  slug: string | null
  commit_url: string | null
}

export interface MissionList<Item> {
  items: Item[]
  /** The number of all items, also when the list shows fewer. */
  total: number
}

export interface MissionExchanges {
  /** `_` is different each time, so that no cache answers. */
  'GET /admin/mission/status': { query?: { _: number }; answer: MissionStatus }
  'GET /admin/mission/decisions': {
    query: { status: 'pending' | 'archive'; limit: number; source?: string }
    answer: MissionList<MissionDecision>
  }
  /** The newest first. Unresolved ones, unless `resolved` is given. */
  'GET /admin/mission/audit-findings': {
    query: { limit: number; severity: 'all'; resolved?: 'true'; source?: string }
    answer: MissionList<MissionFinding>
  }
  'GET /admin/mission/content-queue': {
    query: { status: 'draft'; limit: number }
    answer: { items: MissionContentItem[] }
  }
  'GET /admin/mission/triggers': { query: { limit: number }; answer: { items: MissionTrigger[] } }
  'GET /admin/mission/enrichment-status': { answer: MissionEnrichmentStatus }
  'GET /admin/mission/cron-health': { answer: MissionCronHealth }
  'GET /admin/mission/verdict-debt': { answer: MissionVerdictDebt }
  'PATCH /admin/mission/decisions/:id/triage': { body: { outcome: TriageOutcome }; answer: Done }
  /** Approves the decision, and files the draft that was written for it. */
  'POST /admin/mission/decisions/:id/approve-with-prd': { answer: PrdApprovalResult }
  'PATCH /admin/mission/audit-findings/:id/resolve': { body: { outcome: FindingOutcome }; answer: Done }
  'PATCH /admin/mission/content/:id/approve': { answer: Done }
  'PATCH /admin/mission/content/:id/reject': { answer: Done }
  /** Approves a newsletter, and sends the operator a preview. */
  'POST /admin/mission/content/:id/send': { answer: Done }
}
