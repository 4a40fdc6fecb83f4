import type { UsageReport } from '../../data/wire/admin/usage'
import { formatNumber } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { levelOfPct } from '../kit/levels'
import { UsageBar } from '../kit/UsageBar'
import { RequestPressure } from './RequestPressure'
import { TEXTS } from './texts'
import './usage.css'
import { UsagePanel } from './UsagePanel'

/** The limits of the free plans, used if the backend doesn't send any. */
const LIMITS = { callsPerMinute: 60, databaseMB: 500, emailsPerDay: 100, emailsPerMonth: 3000, requests: 100 }

/** What each service has left, and how busy the backend is. */
export function ServicePanels({ report }: { report: UsageReport }) {
  const { language } = useLanguage()
  const count = (value = 0) => formatNumber(value, language)
  const { finnhub, cache, supabase, resend, rateLimiter, thin } = report
  return (
    <div className="usage-panels">
      <UsagePanel of="finnhub">
        {finnhub && (
          <UsageBar
            label="Calls / minute"
            unit="calls/min"
            used={finnhub.used ?? 0}
            limit={finnhub.limit || LIMITS.callsPerMinute}
            pct={finnhub.pct ?? 0}
            level={finnhub.status}
          />
        )}
        {cache && (
          <p className="usage-note">
            Cache hit rate: <span className="usage-good">{cache.hitRate ?? 0}%</span> ({count(cache.hits)}{' '}
            hits / {count(cache.misses)} misses)
          </p>
        )}
      </UsagePanel>
      <UsagePanel of="database">
        {supabase && (
          <UsageBar
            label="Database size"
            unit="MB"
            used={supabase.dbSizeMB ?? 0}
            limit={supabase.dbLimitMB || LIMITS.databaseMB}
            pct={supabase.dbPct ?? 0}
            level={supabase.status}
          />
        )}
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
        {resend && (
          <>
            <UsageBar
              label="Today"
              unit="emails"
              used={resend.sentToday ?? 0}
              limit={resend.dailyLimit || LIMITS.emailsPerDay}
              pct={resend.dailyPct ?? 0}
              level={levelOfPct(resend.dailyPct)}
            />
            <UsageBar
              label="This month"
              unit="emails"
              used={resend.sentMonth ?? 0}
              limit={resend.monthlyLimit || LIMITS.emailsPerMonth}
              pct={resend.monthlyPct ?? 0}
              level={levelOfPct(resend.monthlyPct)}
            />
          </>
        )}
      </UsagePanel>
      <UsagePanel of="traffic">
        {rateLimiter && (
          <>
            <UsageBar
              label="Total traffic"
              unit="req/15min"
              used={rateLimiter.recentRequests ?? 0}
              limit={rateLimiter.windowMax || LIMITS.requests}
              pct={rateLimiter.pct ?? 0}
              // Always "ok": no request is refused because of this figure.
              level="ok"
            />
            <UsageBar
              label="Rate-limited routes"
              unit="req/15min"
              used={rateLimiter.enforced ?? 0}
              limit={rateLimiter.enforcedLimit || LIMITS.requests}
              pct={rateLimiter.enforcedPct ?? 0}
              level={levelOfPct(rateLimiter.enforcedPct)}
            />
          </>
        )}
      </UsagePanel>
      <UsagePanel of="pressure">
        {thin ? <RequestPressure {...thin} /> : <p className="usage-note">{TEXTS.oldBuild}</p>}
      </UsagePanel>
    </div>
  )
}
