import type {
  MissionCronHealth,
  MissionEnrichmentStatus,
  MissionFinding,
  MissionStatus,
  MissionVerdictDebt,
} from '../../../data/wire/admin/mission'
import { formatPercentText } from '../../../lib/format'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useTexts } from '../../../state/language/useTexts'
import { dailyRunAge, formatAgoShort, formatDateTime, weeklyRunAge } from '../records/ago'
import { missionSourceLabel } from '../records/labels'
import './status.css'
import { STATUS_TEXTS } from './texts'

/** Watched pages that don't respond any more. */
export function StaleLine({ stale }: { stale: MissionStatus['staleTriggers'] }) {
  const text = useTexts(STATUS_TEXTS)
  if (!stale || stale.total <= 0) return null
  return (
    <p data-tone="warning">
      <strong>{stale.total}</strong> {text.stale(stale.total)}
      {stale.slugs.length > 0 && <span className="mission-status__muted"> — {stale.slugs.join(', ')}</span>}
    </p>
  )
}

export function EnrichmentLine({ enrichment }: { enrichment: MissionEnrichmentStatus | null }) {
  const text = useTexts(STATUS_TEXTS)
  const { language } = useLanguage()
  if (!enrichment || enrichment.done || !(enrichment.overall?.total > 0)) return null
  const { overall, percent_fully_enriched: percent } = enrichment
  return (
    <p>
      {text.enrichment}
      {text.colon}
      <strong>
        {overall.fully_enriched}/{overall.total}
      </strong>{' '}
      {text.enriched} ({formatPercentText(String(percent), language)})
    </p>
  )
}

export function VerdictLine({ debt }: { debt: MissionVerdictDebt | null }) {
  const text = useTexts(STATUS_TEXTS)
  const { language } = useLanguage()
  if (!debt || debt.missing_verdict <= 0) return null
  const { missing_verdict: count, oldest_missing_at: oldest } = debt
  return (
    <p>
      {text.verdicts}
      {text.colon}
      <strong>{count}</strong> {text.socialFindings(count)}
      {oldest && ` — ${text.oldest}${text.colon}${formatAgoShort(oldest, language)}`}
    </p>
  )
}

/** Whether the watchers themselves still run. */
export function CronLines({ cron }: { cron: MissionCronHealth | null }) {
  const text = useTexts(STATUS_TEXTS)
  const { language } = useLanguage()
  if (!cron) return null
  const { daily_triggers: daily, weekly_growth: weekly } = cron
  const { summary } = weekly
  const never = `${text.neverRan} ⚠`
  const toneOf = ({ healthy, last_run_at }: typeof daily | typeof weekly) =>
    healthy && last_run_at ? undefined : 'warning'
  return (
    <>
      <p data-tone={toneOf(daily)}>
        {text.daily}
        {text.colon}
        {daily.last_run_at ? (
          <>
            <strong>{dailyRunAge(daily.hours_ago, language)}</strong> ({daily.runs_24h} {text.inADay})
            {!daily.healthy && ' ⚠'}
          </>
        ) : (
          never
        )}
      </p>
      <p data-tone={toneOf(weekly)}>
        {text.weekly}
        {text.colon}
        {weekly.last_run_at ? (
          <>
            <strong>{weeklyRunAge(weekly.hours_ago, language)}</strong>
            {summary && ` — G3=${summary.G3}, G1=${summary.G1}, G8=${summary.G8}`}
            {summary?.total_proposed === 0 && ` ${text.nothingToPropose}`}
            {!weekly.healthy && ' ⚠'}
          </>
        ) : (
          never
        )}
      </p>
    </>
  )
}

interface LastRunLineProps {
  run: MissionStatus['latestRun']
  /** Used for the time if no run is known. */
  finding: MissionFinding | undefined
}

export function LastRunLine({ run, finding }: LastRunLineProps) {
  const text = useTexts(STATUS_TEXTS)
  const { language } = useLanguage()
  const at = run ? run.ran_at : finding?.audit_run_at
  const source = run?.source ?? finding?.source
  if (at === undefined || source === undefined) return null
  const isEmpty = run?.findings_inserted === 0
  return (
    <p className="mission-status__small" title={formatDateTime(at, language)}>
      {isEmpty ? text.lastRun : text.lastIngest}
      {text.colon}
      <strong>{formatAgoShort(at, language)}</strong> — {missionSourceLabel(source, language)}
      {isEmpty && ` ${text.noneNew}`}
    </p>
  )
}
