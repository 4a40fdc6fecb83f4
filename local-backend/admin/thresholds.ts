import type { ActiveAlertWire } from '../../client/src/data/wire/admin/badges'
import type { ServiceStatus } from '../../client/src/data/wire/admin/infrastructure'
import type { ThresholdField, ThresholdRow } from '../../client/src/data/wire/admin/thresholds'
import type { Backend } from '../app'
import { checkFields } from '../body'
import { invalid, notFound } from '../refusal'
import type { Answer } from './adminRoutes'
import { SAMPLES } from './infrastructureSamples'
import { RUNBOOKS } from './thresholdRunbooks'

interface MonitoredService {
  label_en: string
  label_fr: string
  limit: number
  used: (backend: Pick<Backend, 'measures'>) => number
}

/** Services with a limit, with the limits of their free plans. */
const SERVICES = {
  finnhub_calls: {
    label_en: 'Finnhub calls per minute',
    label_fr: 'Appels Finnhub par minute',
    limit: 60,
    used: () => SAMPLES.finnhub.callsPerMinute,
  },
  supabase_db: {
    label_en: 'Supabase database',
    label_fr: 'Base de données Supabase',
    limit: 500,
    used: ({ measures }) => measures.database().sizeMB,
  },
  resend_daily: {
    label_en: 'Resend emails today',
    label_fr: 'Courriels Resend du jour',
    limit: 100,
    used: ({ measures }) => measures.emails().today,
  },
  resend_monthly: {
    label_en: 'Resend emails this month',
    label_fr: 'Courriels Resend du mois',
    limit: 3000,
    used: ({ measures }) => measures.emails().month,
  },
  render_pipeline: {
    label_en: 'Render build minutes',
    label_fr: 'Minutes de compilation Render',
    limit: 500,
    used: () => SAMPLES.deploysMonth * SAMPLES.minutesPerDeploy,
  },
  posthog_events: {
    label_en: 'PostHog events',
    label_fr: 'Événements PostHog',
    limit: 1_000_000,
    used: () => SAMPLES.posthog.events30d,
  },
} satisfies Record<string, MonitoredService>

export type ServiceKey = keyof typeof SERVICES
const SERVICE_KEYS = Object.keys(SERVICES) as ServiceKey[]

const isService = (key: string): key is ServiceKey => Object.hasOwn(SERVICES, key)

type Thresholds = Record<ThresholdField, number>
const FIRST_THRESHOLDS: Thresholds = { warning_pct: 70, critical_pct: 85 }

type Kept = Partial<Record<ServiceKey, Thresholds>>
const readKept = ({ store }: Pick<Backend, 'store'>) => store.get<Kept>('settings', 'thresholds') ?? {}

/** How much of a service's limit is used, and whether that is too much by the operators' thresholds. */
export function usageOf(backend: Pick<Backend, 'store' | 'measures'>, key: ServiceKey) {
  const { limit, used: measure } = SERVICES[key]
  const { warning_pct, critical_pct } = readKept(backend)[key] ?? FIRST_THRESHOLDS
  const used = measure(backend)
  const pct = Math.round((used / limit) * 100)
  const status: ServiceStatus = pct >= critical_pct ? 'critical' : pct >= warning_pct ? 'warning' : 'ok'
  return { used, limit, pct, status }
}

/** Every service that is over one of its thresholds. */
export const activeAlerts = (backend: Pick<Backend, 'store' | 'measures'>): ActiveAlertWire[] =>
  SERVICE_KEYS.flatMap((key) => {
    const { pct, status } = usageOf(backend, key)
    const { label_en, label_fr } = SERVICES[key]
    return status === 'ok' ? [] : [{ service_key: key, level: status, label_en, label_fr, pct }]
  })

function readThresholds(body: Record<string, unknown>): Partial<Thresholds> {
  const given = checkFields(body, { 'warning_pct?': ['number'], 'critical_pct?': ['number'] })
  const fields = Object.entries(given)
  if (fields.length === 0) throw invalid('Give warning_pct or critical_pct.')
  for (const [field, pct] of fields) {
    if (!Number.isInteger(pct) || pct < 0 || pct > 100) {
      throw invalid(`${field} is a whole number from 0 to 100.`, { field })
    }
  }
  return given
}

/** Lets operators choose when a service counts as in danger, and tells what to do then. */
export function thresholdAnswers(answer: Answer, backend: Backend) {
  answer('GET /admin/thresholds', () => {
    const kept = readKept(backend)
    return SERVICE_KEYS.map((key): ThresholdRow => {
      const { label_en, label_fr } = SERVICES[key]
      return { service_key: key, label_en, label_fr, ...(kept[key] ?? FIRST_THRESHOLDS) }
    })
  })

  answer('PATCH /admin/thresholds/:service', ({ path: { service }, body, note }) => {
    if (!isService(service)) throw notFound(`service “${service}”`)
    const change = readThresholds(body)
    const kept = readKept(backend)
    const thresholds = { ...(kept[service] ?? FIRST_THRESHOLDS), ...change }
    backend.store.put('settings', 'thresholds', { ...kept, [service]: thresholds })
    note('threshold_changed', { details: { service, ...change } })
    return {}
  })

  answer('GET /admin/runbooks', () => [...RUNBOOKS])
}
