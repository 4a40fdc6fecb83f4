import type {
  BotChallengeWire,
  ConfigVerdict,
  InfrastructureReport,
  ServiceStatus,
} from '../../client/src/data/wire/admin/infrastructure'
import type { Backend } from '../app'
import { sessionAt } from '../market/calendar'
import { ratesOn } from '../market/prices'
import type { Answer } from './adminRoutes'
import { SAMPLES, sampleQuoteSources } from './infrastructureSamples'
import type { Measures } from './measures'
import { usageOf } from './thresholds'
import { openFindingsByVendor } from './mission'

const HOUR_MS = 3_600_000
/** Below this share of challenges that succeed, something is wrong with them. */
const LEAST_SUCCESS_PCT = 80

const worstOf = (...all: ServiceStatus[]): ServiceStatus =>
  (['critical', 'warning'] as const).find((status) => all.includes(status)) ?? 'ok'

function botChallenge({ botChallenges }: Measures): BotChallengeWire {
  const { counts, last } = botChallenges.read()
  const total = counts.success + counts.error
  const successRate = total > 0 ? Math.round((counts.success / total) * 100) : null
  return {
    status: successRate === null ? 'unknown' : successRate < LEAST_SUCCESS_PCT ? 'critical' : 'ok',
    successRate,
    successes: counts.success,
    total,
    errors: counts.error,
    expiries: counts.expired,
    errorRate: successRate === null ? 0 : 100 - successRate,
    lastSuccessAt: last.success,
    lastErrorAt: last.error,
  }
}

function emailService(backend: Backend): InfrastructureReport['resend'] {
  const [day, month] = [usageOf(backend, 'resend_daily'), usageOf(backend, 'resend_monthly')]
  return {
    status: worstOf(day.status, month.status),
    sentToday: day.used,
    dailyLimit: day.limit,
    dailyPct: day.pct,
    sentMonth: month.used,
    monthlyLimit: month.limit,
    monthlyPct: month.pct,
    lastSentAt: backend.measures.emails().last,
    consecutiveFailures: 0,
    lastFailureAt: null,
  }
}

function report(backend: Backend): InfrastructureReport {
  const { measures, now } = backend
  const ago = ({ lastSuccessMs }: { lastSuccessMs: number }) => ({
    lastSuccessAt: new Date(now() - lastSuccessMs).toISOString(),
    consecutiveFailures: 0,
  })
  const builds = usageOf(backend, 'render_pipeline')
  const database = usageOf(backend, 'supabase_db')
  const events = usageOf(backend, 'posthog_events')
  const { cacheHits, cacheMisses } = SAMPLES.finnhub
  const nodeVersion = process.version
  const startedAt = measures.startedAt()
  return {
    render: {
      status: builds.status,
      ...measures.memory(),
      uptimeHours: Math.round((measures.uptimeMs() / HOUR_MS) * 10) / 10,
      estBuildMinutes: builds.used,
      pipelineLimit: builds.limit,
      pipelinePct: builds.pct,
      deploysMonth: SAMPLES.deploysMonth,
      nodeVersion,
      startedAt,
    },
    supabase: {
      status: database.status,
      dbSizeMB: database.used,
      dbLimitMB: database.limit,
      dbPct: database.pct,
      authUsers: measures.people.total(),
      rowCounts: measures.database().counts,
    },
    finnhub: {
      ...usageOf(backend, 'finnhub_calls'),
      cacheHitRate: Math.round((cacheHits / (cacheHits + cacheMisses)) * 100),
      ...ago(SAMPLES.finnhub),
    },
    twelveData: { status: 'ok', configured: true, ...ago(SAMPLES.twelveData) },
    resend: emailService(backend),
    // The local backend works out the assistant's answers itself, so it has no key and calls nobody.
    nvidia: { status: 'unconfigured', configured: false },
    scrapers: {
      yahoo: { status: 'ok', ...ago(SAMPLES.yahoo) },
      tmx: ago(SAMPLES.tmx),
      exchangeRate: { rate: ratesOn(sessionAt(now()).day).USD, ...SAMPLES.exchangeRate },
    },
    quoteSources: sampleQuoteSources(now()),
    posthog: {
      status: events.status,
      configured: true,
      events30d: events.used,
      eventPct: events.pct,
      persons: SAMPLES.posthog.persons,
    },
    turnstile: botChallenge(measures),
    findingsByVendor: openFindingsByVendor(backend),
    _meta: { totalRequestsServed: measures.served(), nodeVersion, serverStartedAt: startedAt },
  }
}

function judgeSettings({ isSteerable, guestQuotes }: Backend): ConfigVerdict {
  const problems = [
    isSteerable && {
      code: 'TEST_CONTROLS',
      severity: 'warn',
      message:
        'TALVO_TEST_CONTROLS is on: every program on this machine can read the e-mails and make itself an operator.',
    },
    !guestQuotes && {
      code: 'GUEST_QUOTES',
      severity: 'warn',
      message: 'TALVO_GUEST_QUOTES is off: anyone who isn’t signed in sees no prices.',
    },
  ].filter((problem) => problem !== false)
  const ok = problems.length === 0
  return { severity: ok ? 'ok' : 'warn', ok, env: 'local', problems }
}

/** How the services are that Talvo depends on, and the backend itself. */
export function infrastructureAnswers(answer: Answer, backend: Backend) {
  answer('GET /admin/infrastructure', () => report(backend))
  answer('GET /admin/config-verdict', () => ({ verdict: judgeSettings(backend) }))
}
