import type { EmailMetrics } from '../../data/wire/admin/emails'
import { formatNumber, formatPercentText } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import '../../ui/surface/surface.css'
import { formatCount } from '../kit/formatCount'
import './emails.css'
import { STAT_TEXTS } from './texts'

interface EmailStatProps {
  label: string
  value: number | undefined
  subtitle?: string
  color: string
}

function EmailStat({ label, value, subtitle, color }: EmailStatProps) {
  const { language } = useLanguage()
  return (
    <div className="surface-flat email-stat" style={{ borderTopColor: color }}>
      <dt>{label}</dt>
      <dd>
        {formatCount(value, language)}
        {subtitle && <small>{subtitle}</small>}
      </dd>
    </div>
  )
}

/** How many there are of each, whatever the list shows. */
export function EmailStats({ metrics }: { metrics: Partial<EmailMetrics> }) {
  const text = useTexts(STAT_TEXTS)
  const { language } = useLanguage()
  const { overlap_pct: overlap, resend_unsubscribed: optedOut = 0 } = metrics
  return (
    <dl className="email-stats">
      <EmailStat label={text.total} value={metrics.total} color="var(--text-muted)" />
      <EmailStat label={text.subscribers} value={metrics.subscribers} color="var(--accent-blue)" />
      <EmailStat label={text.accounts} value={metrics.accounts} color="var(--accent-purple)" />
      <EmailStat
        label={text.both}
        value={metrics.both}
        subtitle={overlap === undefined ? undefined : formatPercentText(String(overlap), language)}
        color="var(--accent-green)"
      />
      <EmailStat
        label={text.live}
        value={metrics.resend_total}
        subtitle={optedOut > 0 ? text.optedOut(formatNumber(optedOut, language)) : undefined}
        color="var(--accent-amber)"
      />
      <EmailStat label={text.suppressed} value={metrics.suppressed} color="var(--accent-danger)" />
    </dl>
  )
}
