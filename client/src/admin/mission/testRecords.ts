import type { MissionDecision, MissionFinding } from '../../data/wire/admin/mission'

export const SOCIAL_TEXT =
  '[Social watch — verdict 4/5 — 2026-03-01] @maple_fin (Reddit): Users ask for a TFSA room tracker. Transposition Talvo: promote the registered-accounts view.'

/** A finding for tests, which only set the fields that matter to them. */
export const finding = (fields: Partial<MissionFinding> = {}): MissionFinding => ({
  id: 'f1',
  finding_text: SOCIAL_TEXT,
  severity: 'major',
  source: 'cowork-social-watch',
  pattern_class: 'social-pattern',
  theme: null,
  proposed_angle: null,
  talvo_relevance: null,
  corroboration_count: null,
  file_path: null,
  line_number: null,
  external_url: null,
  audit_run_at: null,
  outcome: 'open',
  resolved_at: null,
  ...fields,
})

export const decision = (fields: Partial<MissionDecision> = {}): MissionDecision => ({
  id: 'd1',
  title: 'Recurring pattern (3×) — cowork-social-watch · social-pattern · tfsa',
  source: 'growth-G3',
  pattern_class: null,
  severity: 'major',
  created_at: null,
  status: 'pending',
  decision_made_at: null,
  proposed_action: null,
  related_prd_path: null,
  auto_prd_body: null,
  auto_prd_lint_status: null,
  auto_prd_lint_report: null,
  auto_prd_lint_rules_version: null,
  ...fields,
})
