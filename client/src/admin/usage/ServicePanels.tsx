import type { UsageReport } from '../../data/wire/admin/usage'
import { useLanguage } from '../../state/language/LanguageProvider'
import { formatCount } from '../kit/formatCount'
import { levelOfPct } from '../kit/levels'
import { UsageBar } from '../kit/UsageBar'
import { RequestPressure } from './RequestPressure'
import { TEXTS } from './texts'
import './usage.css'
import { UsagePanel } from './UsagePanel'

/** The limits of the free plans, used if the backend doesn't send any. */
const LIMITS = { callsPerMinute: 60, databaseMB: 500, emailsPerDay: 100, emailsPerMonth: 3000, requests: 100 }

interface UsageProps {
  label: string
  unit: string
  used: number | undefined
  limit: number
  /** Worked out if the backend doesn't send it, like the level. */
  pct: number | undefined
  level?: string
}

/** How much of a limit is used. Nothing if that is unknown: an empty bar would say that nothing is. */
function Usage({ used, limit, pct: givenPct, level, ...names }: UsageProps) {
  if (used === undefined) return null
  const pct = givenPct ?? Math.round((used / limit) * 100)
  return <UsageBar {...names} used={used} limit={limit} pct={pct} level={level ?? levelOfPct(pct)} />
}

/** What each service has left, and how busy the backend is. */
export function ServicePanels({ report }: { report: UsageReport }) {
  const { language } = useLanguage()
  const count = (value?: number) => formatCount(value, language)
  const { finnhub, cache, supabase, resend, rateLimiter, thin } = report
  return (
    <div className="usage-panels">
      <UsagePanel of="finnhub">
        <Usage
          label="Calls / minute"
          unit="calls/min"
          used={finnhub?.used}
          limit={finnhub?.limit || LIMITS.callsPerMinute}
          pct={finnhub?.pct}
          level={finnhub?.status}
        />
        {cache?.hitRate !== undefined && (
          <p className="usage-note">
            Cache hit rate: <span className="usage-good">{cache.hitRate}%</span> ({count(cache.hits)} hits /{' '}
            {count(cache.misses)} misses)
          </p>
        )}
      </UsagePanel>
      <UsagePanel of="database">
        <Usage
          label="Database size"
          unit="MB"
          used={supabase?.dbSizeMB}
          limit={supabase?.dbLimitMB || LIMITS.databaseMB}
          pct={supabase?.dbPct}
          level={supabase?.status}
        />
        {supabase?.rowCounts && (
          <ul className="usage-tables">
            {Object.entries(supabase.rowCounts).map(([table, rows]) => (
              <li key={table}>
                {table}: {count(rows)}
              </li>
            ))}
          </ul>
        )}
      </UsagePanel>
      <UsagePanel of="email">
        <Usage
          label="Today"
          unit="emails"
          used={resend?.sentToday}
          limit={resend?.dailyLimit || LIMITS.emailsPerDay}
          pct={resend?.dailyPct}
        />
        <Usage
          label="This month"
          unit="emails"
          used={resend?.sentMonth}
          limit={resend?.monthlyLimit || LIMITS.emailsPerMonth}
          pct={resend?.monthlyPct}
        />
      </UsagePanel>
      <UsagePanel of="traffic">
        <Usage
          label="Total traffic"
          unit="req/15min"
          used={rateLimiter?.recentRequests}
          limit={rateLimiter?.windowMax || LIMITS.requests}
          pct={rateLimiter?.pct}
          // Always "ok": no request is refused because of this figure.
          level="ok"
        />
        <Usage
          label="Rate-limited routes"
          unit="req/15min"
          used={rateLimiter?.enforced}
          limit={rateLimiter?.enforcedLimit || LIMITS.requests}
          pct={rateLimiter?.enforcedPct}
        />
      </UsagePanel>
      <UsagePanel of="pressure">
        {thin ? <RequestPressure {...thin} /> : <p className="usage-note">{TEXTS.oldBuild}</p>}
      </UsagePanel>
    </div>
  )
}
