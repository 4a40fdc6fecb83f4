import type { InsightWire } from '../../data/wire/admin/analytics'
import type {
  CrossCheckWire,
  DataSourceWire,
  SnapshotDiffWire,
  SourceStateWire,
} from '../../data/wire/admin/dataSources'
import type { AdminAnswer, AdminRoute } from '../../data/wire/admin/exchanges'
import type { QuoteCountsWire, QuoteSourcesWire } from '../../data/wire/admin/infrastructure'
import type { AdminUserWire, UserPage } from '../../data/wire/admin/users'
import { type Blank, fillAnswer, orNothing, orNull } from './fillAnswer'

/** Requests whose answer is data, not a file or nothing. */
type ReadRoute = {
  [R in AdminRoute]: AdminAnswer<R> extends Record<string, never> | Response ? never : R
}[AdminRoute]

const USER: Blank<AdminUserWire> = {
  id: '',
  username: '',
  display_name: '',
  email: '',
  suspended_at: null,
  is_admin: false,
  cloud_sync: false,
  last_sign_in_at: null,
  created_at: '',
}

const INSIGHT = { id: '', name: '' }
/** One for each type. A chart of an unknown type can't be drawn. */
const INSIGHTS: { [T in InsightWire['type']]: Blank<Extract<InsightWire, { type: T }>> } = {
  trends: { ...INSIGHT, type: 'trends', data: [{ label: '', count: 0, points: [{ date: '', value: 0 }] }] },
  funnels: { ...INSIGHT, type: 'funnels', data: [{ name: '', count: 0, order: 0 }] },
  lifecycle: { ...INSIGHT, type: 'lifecycle', keys: [''], data: [{}] },
  retention: { ...INSIGHT, type: 'retention', data: [{ peopleCount: 0, values: [{ percentage: 0 }] }] },
  error: { ...INSIGHT, type: 'error', error: '' },
}

const QUOTES: Blank<QuoteCountsWire> = {
  total: 0,
  primaryRate: null,
  degradedRate: null,
  failedRate: null,
  successRate: null,
  breakdown: { yahooPrimary: 0, twelveData: 0, yahooVariant: 0, failed: 0 },
}

const DIFF: Blank<SnapshotDiffWire> = {
  summary: { addedCount: 0, changedCount: 0, removedCount: 0, safe: false },
  added: [],
  changed: [],
  removed: [],
}

/** One that doesn't count its changes is none: a zero would say that the new figures are the approved ones. */
function readDiff(given: unknown): SnapshotDiffWire | undefined {
  const { summary } = (given ?? {}) as Partial<SnapshotDiffWire>
  const counts = [summary?.addedCount, summary?.changedCount, summary?.removedCount]
  return counts.every(Number.isFinite) ? fillAnswer(given, DIFF) : undefined
}

const SOURCE: Blank<DataSourceWire> = {
  key: '',
  label: '',
  labelFr: '',
  shape: 'scalars',
  fields: [''],
  sourceName: '',
  localFetch: false,
  stale: false,
  stalenessThresholdDays: 0,
  hasPatch: false,
  revertable: false,
  monitorValues: orNothing({
    premiumRates: [{ maxDownPct: 0, rate: 0 }],
    maxInsurablePrice: 0,
    minDownPctNoInsurance: 0,
    premiumSalesTaxByProvince: {},
  }),
  state: orNothing<SourceStateWire>({
    status: '',
    latest_snapshot_id: null,
    last_fetched_at: null,
    last_fetched_by: null,
    diff_vs_live: readDiff,
  }),
}

const SIDE = { source: '', field: '', value: null }
const CHECK: Blank<CrossCheckWire> = {
  id: '',
  type: '',
  status: '',
  label: '',
  labelFr: '',
  a: orNothing(SIDE),
  b: orNothing(SIDE),
}

const BUNDLE = { results: [{ key: '', ok: false }] }

const GROUP = { key: '', label_en: '', label_fr: '', icon: null, parent_key: null, sort_order: 0 }

const CONTROL = {
  key: '',
  disabled: false,
  message_en: null,
  message_fr: null,
  eta: null,
  level: 'soft',
  reason: null,
  disabled_at: null,
} as const

const COUNTS = { bySeverity: {} }
const CRON_RUN = { healthy: false, last_run_at: null, hours_ago: null }

/** For each request, the answer with empty values. */
const BLANK_ANSWERS: { [R in ReadRoute]: Blank<AdminAnswer<R>> } = {
  'GET /admin/alerts/active': [{ service_key: '', level: '', label_en: '', label_fr: '', pct: 0 }],
  'GET /admin/feedback/unread-count': { new: 0, negativeNew: 0 },
  'GET /admin/csv-waitlist/unread-count': { waiting: 0, oldestDays: 0 },
  'GET /admin/data-sources/unread-count': { pending: 0, oldestDays: 0 },

  'GET /admin/users': (given) =>
    Array.isArray(given)
      ? fillAnswer<AdminUserWire[]>(given, [USER])
      : fillAnswer<UserPage>(given, { users: [USER], nextCursor: null, hasMore: false }),
  'GET /admin/unconfirmed-users': {},
  'POST /admin/unconfirmed-users/cleanup': { deleted: 0, skipped: 0, failed: 0 },
  'GET /admin/audit-log': [{ id: '', created_at: '', action: '' }],

  'GET /admin/features': [{ key: '', label: '', label_fr: null, group_key: null }],
  'GET /admin/feature-groups': [GROUP],
  'POST /admin/feature-groups': GROUP,
  // Only contains the fields that have changed, so none are added. Null is a new value too.
  'PATCH /admin/feature-groups/:key': (given) => given ?? {},
  'GET /admin/controls': [CONTROL],
  'PATCH /admin/controls/:key': CONTROL,

  'POST /admin/notifications/broadcast': {},
  'GET /admin/notifications/history': {
    broadcasts: [
      {
        id: '',
        type: 'info',
        title_en: '',
        title_fr: '',
        body_en: null,
        body_fr: null,
        sent_count: 0,
        read_count: null,
        created_at: '',
      },
    ],
  },
  'GET /admin/feedback': { feedback: [{ id: '', tool_key: '', created_at: '', status: 'new' }] },
  'GET /admin/csv-waitlist': {
    groups: [
      {
        broker: '',
        entries: [{ id: '', email: '', broker_guess: '', submitted_at: '', notified_at: null }],
      },
    ],
  },
  'POST /admin/csv-waitlist/notify': {},

  'GET /admin/emails': {
    rows: [
      {
        email: '',
        cohort: 'resend_legacy',
        resend_status: null,
        subscribed_at: null,
        unsubscribed_at: null,
        subscriber_locale: null,
        subscriber_source: null,
        account_created_at: null,
        account_confirmed: false,
        suppression_reason: null,
        suppression_bounce_type: null,
        suppressed_at: null,
        resend_contact_id: null,
        action_token: '',
      },
    ],
    metrics: orNothing({}),
  },
  'GET /admin/email-templates': {
    emails: [{ key: '', label: '', category: '', languages: [''], variants: [{ id: '', label: '' }] }],
    categories: [''],
  },
  'GET /admin/email-templates/:key/render': {
    key: '',
    variantId: '',
    label: '',
    subject: '',
    html: '',
    text: '',
  },
  'POST /admin/email-templates/:key/send': { sentTo: '' },

  'GET /admin/notifications': {
    events: [
      {
        event_type: '',
        label: '',
        description: '',
        category: '',
        status: '',
        row: orNull({ enabled: false, email_to: '' }),
      },
    ],
  },
  'GET /admin/thresholds': [{ service_key: '', label_en: '', label_fr: '', warning_pct: 0, critical_pct: 0 }],
  'GET /admin/runbooks': [
    { service_key: '', trigger_en: '', trigger_fr: '', action_steps_en: '', action_steps_fr: '' },
  ],
  'GET /admin/config-verdict': {
    verdict: orNothing({
      severity: '',
      ok: false,
      env: '',
      problems: [{ code: '', severity: '', message: '' }],
    }),
  },
  'GET /admin/infrastructure': {
    render: { status: '', nodeVersion: '', startedAt: '' },
    supabase: { status: '', rowCounts: {} },
    finnhub: { status: '' },
    twelveData: { status: '' },
    resend: { status: '' },
    nvidia: { status: '' },
    scrapers: { yahoo: {}, tmx: {}, exchangeRate: {} },
    quoteSources: orNothing<QuoteSourcesWire>({
      status: '',
      basis: '',
      windowMs: 0,
      windowStartedAt: '',
      minSample: 0,
      thresholds: { primaryWarnPct: 0, primaryCritPct: 0, successCritPct: 0 },
      window: QUOTES,
      lifetime: QUOTES,
    }),
    posthog: orNothing({ status: '' }),
    turnstile: { status: '', successRate: null },
    _meta: { nodeVersion: '', serverStartedAt: '' },
  },
  'GET /admin/performance': {
    kpis: orNothing({ activeUsers: {} }),
    overall: {},
    statusCodes: {},
    routes: [{ route: '' }],
  },
  'GET /admin/usage': {
    finnhub: orNothing({}),
    cache: orNothing({}),
    supabase: orNothing({ rowCounts: {} }),
    resend: orNothing({}),
    rateLimiter: orNothing({}),
    thin: orNothing({ rateLimitedByFamily: {}, caches: [{ name: '', hitRate: null, hits: 0, misses: 0 }] }),
  },
  'GET /admin/email-suppressions': {
    rows: [{ id: '', email: '', reason: '', updated_at: '' }],
    available: false,
  },
  'GET /admin/mission/newsletter-overlap': {},
  'GET /admin/analytics': {
    dashboards: [
      {
        name: '',
        insights: [
          (given) => {
            const { type } = given as InsightWire
            return Object.hasOwn(INSIGHTS, type)
              ? fillAnswer(given, INSIGHTS[type] as Blank<InsightWire>)
              : (given as InsightWire)
          },
        ],
      },
    ],
  },

  'GET /admin/mission/status': {
    pendingDecisions: COUNTS,
    unresolvedFindings: COUNTS,
    activeTriggers: {},
    staleTriggers: orNull({ total: 0, slugs: [''] }),
    latestBlocker: orNull({ title: '' }),
    latestRun: orNull({ ran_at: '', source: '' }),
  },
  'GET /admin/mission/decisions': {
    items: [
      {
        id: '',
        title: '',
        source: '',
        pattern_class: null,
        severity: '',
        created_at: null,
        status: '',
        decision_made_at: null,
        proposed_action: null,
        related_prd_path: null,
        auto_prd_body: null,
        auto_prd_lint_status: null,
        auto_prd_lint_report: orNull({ violations: [{ severity: '' }] }),
        auto_prd_lint_rules_version: null,
      },
    ],
    total: 0,
  },
  'GET /admin/mission/audit-findings': {
    items: [
      {
        id: '',
        finding_text: '',
        severity: '',
        source: '',
        pattern_class: null,
        theme: null,
        proposed_angle: null,
        talvo_relevance: null,
        corroboration_count: null,
        file_path: null,
        line_number: null,
        external_url: null,
        audit_run_at: null,
        outcome: null,
        resolved_at: null,
      },
    ],
    total: 0,
  },
  'GET /admin/mission/content-queue': { items: [{ id: '', title: '', kind: '' }] },
  'GET /admin/mission/triggers': {
    items: [{ id: '', label: '', entity_kind: '', last_change_at: null, url: null }],
  },
  'GET /admin/mission/enrichment-status': {
    overall: { total: 0, fully_enriched: 0 },
    done: false,
    percent_fully_enriched: 0,
  },
  'GET /admin/mission/cron-health': {
    daily_triggers: { ...CRON_RUN, runs_24h: 0 },
    weekly_growth: { ...CRON_RUN, summary: orNull({ G1: 0, G3: 0, G8: 0, total_proposed: 0 }) },
  },
  'GET /admin/mission/verdict-debt': { missing_verdict: 0, oldest_missing_at: null },
  'POST /admin/mission/decisions/:id/approve-with-prd': {
    already_approved: false,
    slug: null,
    commit_url: null,
  },

  'GET /admin/data-sources': [SOURCE],
  'GET /admin/cross-checks': { checks: [CHECK] },
  'GET /env': { env: '' },
  'GET /admin/data-sources/cold-start': {},
  'POST /admin/data-sources/:key/refresh': {},
  'GET /admin/data-sources/:key/manual-entry-context': {
    shape: '',
    fields: [{ sourceKey: '', fieldName: '' }],
    meta: {},
    values: {},
  },
  'POST /admin/data-sources/upload-bundle': BUNDLE,
  'POST /admin/data-sources/:key/upload-bundle': BUNDLE,
  'POST /data-sources/upload-bundle': BUNDLE,
  'GET /admin/settings/cron_enabled': { value: false },
}

/** An answer as its type promises it, whatever the backend has left out. */
export const readAnswer = <R extends AdminRoute>(route: R, given: unknown): AdminAnswer<R> =>
  Object.hasOwn(BLANK_ANSWERS, route)
    ? fillAnswer(given, BLANK_ANSWERS[route as ReadRoute] as Blank<AdminAnswer<R>>)
    : (given as AdminAnswer<R>)
