/*
 * Prepares the records that Mission Control starts with, and declares the shape in which they are
 * stored. firstMissionRecords() builds everything from the time it is given: decide() and find()
 * fill in the fields that a record leaves out, and ago() turns an age in hours into a time. It
 * stores nothing itself, so two calls at different times give different dates, and a caller who
 * wants them fixed has to keep the result. The tests of the mission routes expect these ids, ages
 * and severities.
 */
import type {
  MissionContentItem,
  MissionDecision,
  MissionFinding,
  MissionTrigger,
} from '../../client/src/data/wire/admin/mission'

/**
 * The queue lists id, title and kind but not the body, which goes into the message when a
 * newsletter is sent. “draft” is the one status that the queue shows.
 */
export interface MissionDraft extends MissionContentItem {
  body: string
  status: 'draft' | 'approved' | 'rejected'
}

/**
 * Stored as one value under “settings” and “mission”, so a change to one record writes all of them
 * again. A field added here is absent from values stored before, as firstMissionRecords() runs
 * only while there are none.
 */
export interface MissionRecords {
  /**
   * Ids have to be unique within a list: open() returns the first match, but its edit() changes
   * every match.
   */
  decisions: MissionDecision[]
  findings: MissionFinding[]
  drafts: MissionDraft[]
  triggers: MissionTrigger[]
  /** Watched pages that don't answer any more. */
  silent: string[]
  /** When the watchers last ran. Here none do. */
  dailyRunAt: string
  /**
   * An ISO time, like dailyRunAt. The cron-health route measures its age against 8 days.
   */
  weeklyRunAt: string
}

/**
 * What a record may give on top of the defaults. severity and source stay required, because
 * decide() and find() have no default for them. Extract picks these two names from the keys of T,
 * so that one type serves decisions and findings.
 */
type Some<T> = Partial<T> & Pick<T, Extract<keyof T, 'severity' | 'source'>>

/**
 * The draft of decision-3. Its last three sections are still to be filled in, and its lint status
 * there is “warn”. Approval asks just for a text and a status other than “fail”, so this draft can
 * be approved.
 */
const DRAFT = `# Keep references to retired pages out of the documentation

## 1. Problem
Four documents link to pages that were renamed. Nobody notices until a reader does.

## 2. Proposal
The documentation check follows each link to a file, and fails where there is none.

## 3. Done when
A link to a missing file stops the build, with the file and the line.

## 4. Risks
To be filled in.

## 5. Steps
To be filled in.

## 6. Afterwards
To be filled in.
`

/**
 * Builds a pending decision without a draft. rest is spread last, so what it gives replaces a
 * default: decision-3 gets its auto_prd_body that way, while decision-1 keeps null and can't be
 * approved with a draft.
 */
const decide = (
  id: string,
  created_at: string,
  title: string,
  rest: Some<MissionDecision>,
): MissionDecision => ({
  id,
  title,
  created_at,
  pattern_class: null,
  status: 'pending',
  decision_made_at: null,
  proposed_action: null,
  related_prd_path: null,
  auto_prd_body: null,
  auto_prd_lint_status: null,
  auto_prd_lint_report: null,
  auto_prd_lint_rules_version: null,
  ...rest,
})

/**
 * Builds an open finding. finding-13 replaces the outcome with “stale” and gives resolved_at too.
 * The two belong together, since the resolved list is sorted by that time.
 */
const find = (
  id: string,
  audit_run_at: string,
  text: string,
  rest: Some<MissionFinding>,
): MissionFinding => ({
  id,
  finding_text: text,
  audit_run_at,
  pattern_class: null,
  theme: null,
  proposed_angle: null,
  talvo_relevance: null,
  corroboration_count: null,
  file_path: null,
  line_number: null,
  external_url: null,
  outcome: 'open',
  resolved_at: null,
  ...rest,
})

/** The first records of Mission Control, dated as if they had been found just before. */
export function firstMissionRecords(nowMs: number): MissionRecords {
  // Equal ages give the same string, and statusOf() relies on that to count the findings of one
  // run: the two findings with ago(3) make up the latest.
  const ago = (hours: number) => new Date(nowMs - hours * 3_600_000).toISOString()
  // The first ten characters of the ISO time are the date in UTC. With nowMs at 01:00 UTC, day(3)
  // is the day before, in step with ago(3).
  const day = (hours: number) => ago(hours).slice(0, 10)
  // All seven decisions start as pending: one blocker, and two each of major, minor and info. Of
  // the 13 findings 12 are open: two blockers, four major, three minor and three info. decision-1
  // is the only blocker among the decisions and finding-4 the only finding from lint, and the
  // tests depend on both. Of the two findings from cowork-social-watch, finding-1 has a verdict in
  // its text and finding-5 has none. One draft is a newsletter, the kind that can be sent.
  return {
    decisions: [
      decide('decision-1', ago(5), 'The page on contribution limits was reworded twice this month', {
        severity: 'blocker',
        source: 'growth-G7',
        pattern_class: 'regulator-change',
        proposed_action: 'Compare the new wording with the texts of the registered-accounts calculator.',
      }),
      decide('decision-2', ago(26), 'Recurring pattern (3×) — cowork-social-watch · social-pattern · tfsa', {
        severity: 'major',
        source: 'growth-G3',
        proposed_action: 'Triage: act, watch or dismiss',
      }),
      decide('decision-3', ago(30), 'Recurring pattern (4×) — check-docs · stale-reference', {
        severity: 'minor',
        source: 'growth-G3',
        related_prd_path: 'docs/prds/active/documentation-check.md',
        auto_prd_body: DRAFT,
        auto_prd_lint_status: 'warn',
        auto_prd_lint_report: { violations: [{ severity: 'warn' }] },
        auto_prd_lint_rules_version: 2,
      }),
      decide('decision-4', ago(52), 'Two competitors raised the price of their yearly plan', {
        severity: 'major',
        source: 'growth-G1',
        pattern_class: 'competitor-pricing',
      }),
      decide(
        'decision-5',
        ago(75),
        'Recurring pattern (2×) — intel-external · cross-source-pattern · unclassified',
        {
          severity: 'info',
          source: 'growth-G3',
        },
      ),
      decide('decision-6', ago(100), 'The e-mail provider announced a new version of its interface', {
        severity: 'minor',
        source: 'growth-G7',
        pattern_class: 'vendor-status',
      }),
      decide('decision-7', ago(170), 'No guide explains what happens to an RRSP at 71', {
        severity: 'info',
        source: 'growth-G8',
        pattern_class: 'missing-coverage',
        proposed_action: 'Write a guide, and link to it from the drawdown calculator.',
      }),
    ],
    findings: [
      find(
        'finding-1',
        ago(3),
        `[Social watch — verdict 4/5 — ${day(3)}] @maple_fin (Reddit): Users ask for a TFSA room tracker. Transposition Talvo: promote the registered-accounts view.`,
        {
          severity: 'major',
          source: 'cowork-social-watch',
          pattern_class: 'social-pattern',
          theme: 'tfsa',
          proposed_angle: 'Your TFSA room, without a spreadsheet',
          talvo_relevance: 'high',
          corroboration_count: 3,
          external_url: 'https://example.org/t/1',
        },
      ),
      find(
        'finding-2',
        ago(3),
        'The sign-in page answers without a limit when a code is tried again and again.',
        {
          severity: 'blocker',
          source: 'security-review',
          pattern_class: 'security-finding',
          file_path: 'local-backend/signIn/userRoutes.ts',
          line_number: 48,
        },
      ),
      find('finding-3', ago(9), 'The guide on mortgages still names last year’s stress test.', {
        severity: 'major',
        source: 'cowork-audit',
        pattern_class: 'tax-data',
        file_path: 'client/src/pages/guides/library/mortgage.ts',
      }),
      find('finding-4', ago(27), 'Two functions format a percentage, each in its own way.', {
        severity: 'minor',
        source: 'lint',
        pattern_class: 'code-drift',
        file_path: 'client/src/lib/format.ts',
        line_number: 112,
      }),
      find(
        'finding-5',
        ago(28),
        `[Social watch — ${day(28)}] @northern_saver (Mastodon): Somebody compares four budget planners and leaves Talvo out. Transposition Talvo: answer with the page that compares them.`,
        {
          severity: 'info',
          source: 'cowork-social-watch',
          pattern_class: 'social-pattern',
          theme: 'unclassified',
          external_url: 'https://example.org/t/2',
        },
      ),
      find('finding-6', ago(33), 'The notes on releases link to a document that was renamed.', {
        severity: 'minor',
        source: 'check-docs',
        pattern_class: 'stale-reference',
        file_path: 'docs/releases.md',
        line_number: 7,
      }),
      find('finding-7', ago(50), 'A regulator asks for comments on how fund fees are shown.', {
        severity: 'major',
        source: 'intel-external',
        pattern_class: 'regulator-change',
        talvo_relevance: 'The fee analysis shows the same figures.',
        external_url: 'https://example.org/notices/fund-fees',
      }),
      find('finding-8', ago(51), 'People open the debt planner and leave at its second step.', {
        severity: 'major',
        source: 'cowork-usage-pulse',
        pattern_class: 'usage-signal',
      }),
      find('finding-9', ago(76), 'A text on the start page can be read as advice to buy.', {
        severity: 'blocker',
        source: 'cowork-audit',
        pattern_class: 'advice-leak',
      }),
      find('finding-10', ago(99), 'A competitor now imports statements as PDF.', {
        severity: 'info',
        source: 'intel-external',
        pattern_class: 'competitor-feature',
        external_url: 'https://example.org/news/pdf-import',
      }),
      find('finding-11', ago(123), 'No test covers a portfolio with more than one currency in the export.', {
        severity: 'minor',
        source: 'cowork-self-audit',
        pattern_class: 'missing-coverage',
      }),
      find('finding-12', ago(147), 'The weekly synthesis names no source for two of its figures.', {
        severity: 'info',
        source: 'cowork-intel-synthesis',
      }),
      find('finding-13', ago(900), 'The page on prices names a plan that no longer exists.', {
        severity: 'major',
        source: 'cowork-audit',
        pattern_class: 'pricing-claim',
        outcome: 'stale',
        resolved_at: ago(170),
      }),
    ],
    drafts: [
      {
        id: 'draft-1',
        kind: 'newsletter',
        title: 'What changed in Talvo this month',
        body: 'You can now see the room left in your registered accounts in one place, and arrange the calculators in the order that suits you.',
        status: 'draft',
      },
      {
        id: 'draft-2',
        kind: 'social-thread',
        title: 'Three questions to ask before you pay a mortgage down early',
        body: 'What does the lender charge for it? Would the money earn more elsewhere? Is there enough left for a bad month?',
        status: 'draft',
      },
      {
        id: 'draft-3',
        kind: 'plan',
        title: 'A guide to drawing savings down after 65',
        body: 'Outline: which account first, what is taxed, what the government takes back.',
        status: 'draft',
      },
    ],
    triggers: [
      {
        id: 'trigger-1',
        label: 'Contribution limits of registered accounts',
        entity_kind: 'regulator',
        last_change_at: ago(5),
        url: 'https://example.org/limits',
      },
      {
        id: 'trigger-2',
        label: 'Status page of the e-mail provider',
        entity_kind: 'vendor',
        last_change_at: ago(100),
        url: 'https://example.org/status',
      },
      {
        id: 'trigger-3',
        label: 'Prices of another budget planner',
        entity_kind: 'competitor',
        last_change_at: null,
        url: null,
      },
    ],
    silent: ['securities-notices'],
    dailyRunAt: ago(3),
    weeklyRunAt: ago(84),
  }
}
