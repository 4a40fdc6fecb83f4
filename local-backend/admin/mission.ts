/*
 * Answers the operator's requests about decisions, findings, drafts and triggers. They live in one
 * stored value, which read() fetches, or prepares on first use, and in which it lets old
 * “watching” decisions lapse. The GET routes filter, sort and count what read() returns. The
 * routes that change something go through open(), which finds the record or refuses, then call its
 * edit() to store the whole value again, and last note() what was done. openFindingsByVendor()
 * reads the same value from outside these routes.
 */
import { parseFindingText } from '../../client/src/data/wire/admin/findingText'
import type {
  MissionDecision,
  MissionFinding,
  MissionStatus,
  TriageOutcome,
} from '../../client/src/data/wire/admin/mission'
import type { Backend } from '../app'
import { composeMessage } from '../messages'
import { invalid, notFound, Refusal } from '../refusal'
import type { Answer } from './adminRoutes'
import { firstMissionRecords, type MissionRecords } from './missionRecords'

const HOUR_MS = 3_600_000
const WATCHED_HOURS = 14 * 24
const MOST_AT_ONCE = 200

/** The status that is stored for each decision. */
const STATUS_OF: Record<TriageOutcome, string> = {
  acted: 'approved',
  watching: 'snoozed',
  dismissed: 'rejected',
  open: 'pending',
}
/**
 * “watching” is left out because read() brings back decisions alone. A watched finding would leave
 * the open list and not return by itself.
 */
const FINDING_OUTCOMES = ['acted', 'dismissed', 'open']

function readOutcome(body: Record<string, unknown>, known: readonly string[]) {
  const { outcome } = body
  if (typeof outcome !== 'string' || !known.includes(outcome)) {
    throw invalid(`outcome is one of ${known.join(', ')}.`, { field: 'outcome' })
  }
  return outcome as TriageOutcome
}

/**
 * A missing limit is refused as well, since Number(null) is 0. So are 2.5 and 201, while 200
 * passes.
 */
function readLimit(query: URLSearchParams) {
  const limit = Number(query.get('limit'))
  if (!Number.isInteger(limit) || limit < 1 || limit > MOST_AT_ONCE) {
    throw invalid(`limit is a count up to ${MOST_AT_ONCE}.`, { field: 'limit' })
  }
  return limit
}

/**
 * Any other outcome counts as resolved, also “stale”, which a prepared record has but no request
 * can set.
 */
const isOpen = ({ outcome }: MissionFinding) => outcome === null || outcome === 'open'
const isPending = ({ status }: MissionDecision) => status === 'pending'

/** The latest first. */
const latestFirst = <T>(records: readonly T[], timeOf: (record: T) => string | null) =>
  records.toSorted((a, b) => (timeOf(b) ?? '').localeCompare(timeOf(a) ?? ''))

/**
 * Expects records that are sorted already, since it cuts the page from the front. The total counts
 * what matches the source before the cut: 12 open findings with limit=1 give one item and a total
 * of 12.
 */
function listOf<T extends { source: string }>(records: readonly T[], query: URLSearchParams) {
  const source = query.get('source')
  const all = records.filter((record) => source === null || record.source === source)
  return { items: all.slice(0, readLimit(query)), total: all.length }
}

function countsOf(records: readonly { severity: string }[]) {
  const bySeverity: Record<string, number> = {}
  for (const { severity } of records) bySeverity[severity] = (bySeverity[severity] ?? 0) + 1
  return { total: records.length, bySeverity }
}

function statusOf({ decisions, findings, drafts, triggers, silent }: MissionRecords): MissionStatus {
  const pending = decisions.filter(isPending)
  const open = findings.filter(isOpen)
  // Decisions and findings are brought to one shape so that they can be sorted together. In the
  // prepared records finding-2, 3 hours old, comes before decision-1, 5 hours old, and becomes
  // latestBlocker.
  const blockers = [
    ...pending.map(({ severity, title, created_at: at }) => ({ severity, title, at })),
    ...open.map(({ severity, finding_text, audit_run_at: at }) => ({
      severity,
      title: parseFindingText(finding_text).what ?? finding_text,
      at,
    })),
  ].filter(({ severity }) => severity === 'blocker')
  const [blocker] = latestFirst(blockers, ({ at }) => at)
  // Resolved findings count here too, so the last run stays the same while its findings are being
  // resolved. Findings belong to one run if their audit_run_at is the same string: finding-1 and
  // finding-2 give findings_inserted 2.
  const [latest] = latestFirst(findings, ({ audit_run_at }) => audit_run_at)
  return {
    pendingDecisions: countsOf(pending),
    unresolvedFindings: countsOf(open),
    contentDrafts: drafts.filter(({ status }) => status === 'draft').length,
    activeTriggers: { total: triggers.length },
    staleTriggers: { total: silent.length, slugs: silent },
    latestBlocker: blocker ? { title: blocker.title } : null,
    latestRun: latest?.audit_run_at
      ? {
          ran_at: latest.audit_run_at,
          source: latest.source,
          findings_inserted: findings.filter(({ audit_run_at }) => audit_run_at === latest.audit_run_at)
            .length,
        }
      : null,
  }
}

/**
 * Tested against the free text of a finding. “Resend” needs its capital and word boundaries,
 * because “resend” is also a common verb.
 */
const VENDOR_NAMES = {
  finnhub: /finnhub/i,
  twelvedata: /twelve ?data/i,
  resend: /\bResend\b/,
  nvidia: /nvidia/i,
}

/** How many open findings name a vendor, for its card in Infrastructure. */
export function openFindingsByVendor({ store, now }: Backend) {
  // The prepared records are used here without being stored, which leaves it to read() to fix
  // their dates. Lapsed decisions don't matter, as this looks at findings alone.
  const { findings } = store.get<MissionRecords>('settings', 'mission') ?? firstMissionRecords(now())
  const counted = Object.entries(VENDOR_NAMES).map(([vendor, name]) => {
    const { total, bySeverity } = countsOf(
      findings.filter((finding) => isOpen(finding) && name.test(finding.finding_text)),
    )
    // A severity without findings is undefined here, not 0.
    return [vendor, { total, blocker: bySeverity.blocker, major: bySeverity.major }]
  })
  return Object.fromEntries(counted)
}

/**
 * The cut to 60 characters comes before the trimming, so a hyphen that the cut leaves at the end
 * goes too. Runs are already reduced to one hyphen, so removing one at either end is enough.
 */
const slugOf = (title: string) =>
  title
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .slice(0, 60)
    .replace(/^-|-$/g, '')

/** What the watchers found and what the team makes of it. No watcher runs here: the first records are prepared. */
export function missionAnswers(answer: Answer, { store, signIn, now }: Backend) {
  const keep = (records: MissionRecords) => store.put('settings', 'mission', records)
  const hoursSince = (time: string) => (now() - Date.parse(time)) / HOUR_MS
  const nowText = () => new Date(now()).toISOString()

  // Every route below starts from this, directly or through open(). A decision snoozed for 336
  // hours or more comes out as pending, with no time of decision.
  function read(): MissionRecords {
    let records = store.get<MissionRecords>('settings', 'mission')
    if (!records) {
      records = firstMissionRecords(now())
      // Stored at once so that the dates stay fixed. Otherwise each request would prepare the
      // records anew, and the youngest finding would remain 3 hours old.
      keep(records)
    }
    // A decision to keep watching ends after a while, and the finding has to be decided again.
    const decisions = records.decisions.map((decision) =>
      decision.status === 'snoozed' && hoursSince(decision.decision_made_at ?? '') >= WATCHED_HOURS
        ? { ...decision, status: 'pending', decision_made_at: null }
        : decision,
    )
    // The lapsed decisions are not stored here. They are worked out on each read, and reach the
    // store when the next edit() writes these records.
    return { ...records, decisions }
  }

  type Lists = Pick<MissionRecords, 'decisions' | 'findings' | 'drafts'>
  /** Finds a record, and replaces its fields. */
  function open<K extends keyof Lists>(list: K, id: string) {
    // edit() writes back this snapshot with one record changed. Call it once, and before anything
    // else writes, since a second call starts from the same snapshot and loses the fields of the
    // first.
    const records = read()
    const record = (records[list] as Lists[K][number][]).find((other) => other.id === id)
    if (!record) throw notFound(`record “${id}”`)
    const edit = (fields: Partial<Lists[K][number]>) =>
      keep({
        ...records,
        [list]: records[list].map((other) => (other.id === id ? { ...other, ...fields } : other)),
      })
    // edit() builds a new object, so record still has the values from before the change.
    return { record, edit }
  }

  answer('GET /admin/mission/status', () => statusOf(read()))

  answer('GET /admin/mission/decisions', ({ query }) => {
    const { decisions } = read()
    // Any other status, or none, gives the pending decisions.
    const isArchive = query.get('status') === 'archive'
    return listOf(
      isArchive
        ? latestFirst(
            decisions.filter((decision) => !isPending(decision)),
            ({ decision_made_at }) => decision_made_at,
          )
        : latestFirst(decisions.filter(isPending), ({ created_at }) => created_at),
      query,
    )
  })

  answer('PATCH /admin/mission/decisions/:id/triage', ({ path: { id }, body, note }) => {
    const outcome = readOutcome(body, Object.keys(STATUS_OF))
    const { record, edit } = open('decisions', id)
    // “open” clears the time, since the decision counts as not made. “watching” on a decision that
    // is already watched starts the 14 days again.
    edit({
      status: STATUS_OF[outcome],
      decision_made_at: outcome === 'open' ? null : nowText(),
    })
    note('mission_decision_triaged', { details: { outcome, title: record.title } })
    return {}
  })

  answer('POST /admin/mission/decisions/:id/approve-with-prd', ({ path: { id }, note }) => {
    const { record, edit } = open('decisions', id)
    const { status, auto_prd_body, auto_prd_lint_status, title } = record
    // Both refusals come before the edit, so a refused decision stays as it was. A lint status of
    // “warn” passes, as for decision-3.
    if (!auto_prd_body) throw new Refusal(409, 'CONFLICT', 'No draft was written for this decision.')
    if (auto_prd_lint_status === 'fail') throw new Refusal(409, 'CONFLICT', 'The draft has faults to mend.')
    // Lets the request be repeated: the second time the decision keeps its time, no note is added,
    // and the slug is the same. A decision triaged as “acted” counts as approved already.
    const already_approved = status === STATUS_OF.acted
    if (!already_approved) {
      edit({ status: STATUS_OF.acted, decision_made_at: nowText() })
      note('mission_decision_approved', { details: { title } })
    }
    // Here is no repository to which it could be committed.
    return { already_approved, slug: slugOf(title), commit_url: null }
  })

  answer('GET /admin/mission/audit-findings', ({ query }) => {
    const { findings } = read()
    const isResolved = query.get('resolved') === 'true'
    return listOf(
      isResolved
        ? latestFirst(
            findings.filter((finding) => !isOpen(finding)),
            ({ resolved_at }) => resolved_at,
          )
        : latestFirst(findings.filter(isOpen), ({ audit_run_at }) => audit_run_at),
      query,
    )
  })

  answer('PATCH /admin/mission/audit-findings/:id/resolve', ({ path: { id }, body, note }) => {
    const outcome = readOutcome(body, FINDING_OUTCOMES)
    const { record, edit } = open('findings', id)
    // isOpen() goes by the outcome. The time gives the order of the resolved list, so it is
    // cleared when a finding is opened again.
    edit({ outcome, resolved_at: outcome === 'open' ? null : nowText() })
    note('mission_finding_resolved', { details: { outcome, finding: record.finding_text } })
    return {}
  })

  // Drafts come in their stored order and without their body. Approving, rejecting or sending one
  // takes it off this list.
  answer('GET /admin/mission/content-queue', ({ query }) => ({
    items: read()
      .drafts.filter(({ status }) => status === 'draft')
      .slice(0, readLimit(query))
      .map(({ id, title, kind }) => ({ id, title, kind })),
  }))

  answer('PATCH /admin/mission/content/:id/approve', ({ path: { id }, note }) => {
    const { record, edit } = open('drafts', id)
    edit({ status: 'approved' })
    note('mission_content_approved', { details: { title: record.title } })
    return {}
  })

  answer('PATCH /admin/mission/content/:id/reject', ({ path: { id }, note }) => {
    const { record, edit } = open('drafts', id)
    edit({ status: 'rejected' })
    note('mission_content_rejected', { details: { title: record.title } })
    return {}
  })

  answer('POST /admin/mission/content/:id/send', ({ path: { id }, operator, note }) => {
    const { record, edit } = open('drafts', id)
    // Checked first, so that a refused draft is neither sent nor approved.
    if (record.kind !== 'newsletter') throw new Refusal(409, 'CONFLICT', 'Only a newsletter can be sent.')
    // The message goes to the operator who asks, in the language of that account, and not to
    // readers.
    const account = signIn.accounts.find(operator)
    if (account) {
      const { language, email } = account
      const details = { name: record.title, news: record.body }
      signIn.outbox.send(composeMessage('newsletter-preview', language, email, '', details))
    }
    // There is no separate status for what was sent, so sending counts as approval.
    edit({ status: 'approved' })
    note('mission_content_sent', { details: { title: record.title } })
    return {}
  })

  answer('GET /admin/mission/triggers', ({ query }) => ({
    items: read().triggers.slice(0, readLimit(query)),
  }))

  answer('GET /admin/mission/enrichment-status', () => {
    const { findings } = read()
    const total = findings.length
    // Resolved findings are included. Of the 13 prepared ones finding-1 and finding-7 have a
    // relevance, and 15.38 is rounded to 15 percent.
    const fully_enriched = findings.filter(({ talvo_relevance }) => talvo_relevance !== null).length
    return {
      overall: { total, fully_enriched },
      done: fully_enriched === total,
      percent_fully_enriched: Math.round((100 * fully_enriched) / total),
    }
  })

  answer('GET /admin/mission/cron-health', () => {
    // No route changes these times, so they age from the first read on. The daily run starts 3
    // hours old and stops being healthy 23 hours later, at 26. The weekly one starts at 84 hours
    // and has until 192.
    const { dailyRunAt, weeklyRunAt } = read()
    const hours = { daily: hoursSince(dailyRunAt), weekly: hoursSince(weeklyRunAt) }
    return {
      daily_triggers: {
        healthy: hours.daily < 26,
        last_run_at: dailyRunAt,
        hours_ago: hours.daily,
        runs_24h: hours.daily < 24 ? 1 : 0,
      },
      weekly_growth: {
        healthy: hours.weekly < 8 * 24,
        last_run_at: weeklyRunAt,
        hours_ago: hours.weekly,
        summary: { G1: 1, G3: 3, G8: 1, total_proposed: 5 },
      },
    }
  })

  answer('GET /admin/mission/verdict-debt', () => {
    const missing = read().findings.filter(
      ({ source, finding_text }) =>
        source === 'cowork-social-watch' && parseFindingText(finding_text).verdict === undefined,
    )
    // A finding without a run time adds nothing, since flatMap flattens the empty array away. ISO
    // times in UTC sort by age as plain text, so the first is the oldest.
    const times = missing.flatMap(({ audit_run_at }) => audit_run_at ?? []).sort()
    return { missing_verdict: missing.length, oldest_missing_at: times[0] ?? null }
  })
}
