import type { InfrastructureReport, PriceSourcesWire } from '../../../data/wire/admin/infrastructure'
import { formatNumber, formatPercentText, MISSING } from '../../../lib/format'
import type { Language } from '../../../lib/language'
import { CARD_TEXTS } from './cardTexts'
import { formatAgo } from './formats'
import type { Metric } from './ServiceHealthCard'

const LARGEST_TABLES = 5

type Line = Metric | false | null | undefined
const lines = (...all: Line[]): Metric[] => all.filter((line) => typeof line === 'object' && line !== null)

const mark = (isThere?: boolean) => (isThere === undefined ? MISSING : isThere ? '✓' : '✗')

/** "64 MB", "3 / 60". */
const amount = (count: number | undefined, rest: string) =>
  count === undefined ? MISSING : `${count}${rest}`

/** The figures of each card, line by line. */
export function serviceFigures(report: InfrastructureReport, language: Language) {
  const text = CARD_TEXTS[language]
  const percent = (value?: number) =>
    value === undefined ? MISSING : formatPercentText(String(value), language)
  const used = (count?: number, limit?: number, pct?: number, unit = '') =>
    amount(count, ` / ${limit ?? MISSING}${unit} (${percent(pct)})`)
  const { render, supabase, finnhub, twelveData, resend, nvidia, scrapers, posthog, turnstile } = report
  const { estBuildMinutes } = render
  const ago = (label: string, time: string | null | undefined): Metric => ({
    label,
    value: formatAgo(time, language === 'fr'),
    isMuted: true,
  })
  /** Left out if it has never happened. */
  const agoIfAny = (label: string, time: string | null | undefined) => Boolean(time) && ago(label, time)
  const countIfAny = (label: string, count = 0) => count > 0 && { label, value: count }

  return {
    render: lines(
      { label: text.memory, value: amount(render.memoryMB, ' MB') },
      { label: text.heap, value: amount(render.heapUsedMB, ` / ${render.heapTotalMB ?? MISSING} MB`) },
      { label: text.uptime, value: amount(render.uptimeHours, 'h') },
      {
        label: text.pipeline,
        value:
          estBuildMinutes === undefined
            ? MISSING
            : `~${used(estBuildMinutes, render.pipelineLimit || 500, render.pipelinePct, ' min')}`,
      },
      { label: text.deploys, value: render.deploysMonth ?? MISSING },
      { label: 'Node.js', value: render.nodeVersion || MISSING, isMuted: true },
      ago(text.started, render.startedAt),
    ),
    supabase: lines(
      { label: text.dbSize, value: used(supabase.dbSizeMB, supabase.dbLimitMB, supabase.dbPct, ' MB') },
      { label: text.users, value: supabase.authUsers ?? MISSING },
      ...Object.entries(supabase.rowCounts ?? {})
        .sort(([, a], [, b]) => b - a)
        .slice(0, LARGEST_TABLES)
        .map(([label, count]) => ({ label, value: `${count} rows`, isMuted: true })),
    ),
    finnhub: lines(
      { label: text.calls, value: used(finnhub.used, finnhub.limit, finnhub.pct) },
      { label: text.cacheRate, value: percent(finnhub.cacheHitRate) },
      ago(text.lastSuccess, finnhub.lastSuccessAt),
      countIfAny(text.failures, finnhub.consecutiveFailures),
    ),
    twelveData: lines(
      { label: text.configured, value: mark(twelveData.configured) },
      ago(text.lastSuccess, twelveData.lastSuccessAt),
      countIfAny(text.failures, twelveData.consecutiveFailures),
      agoIfAny(text.lastFailure, twelveData.lastFailureAt),
    ),
    resend: lines(
      { label: text.today, value: used(resend.sentToday, resend.dailyLimit, resend.dailyPct) },
      { label: text.month, value: used(resend.sentMonth, resend.monthlyLimit, resend.monthlyPct) },
      ago(text.lastSent, resend.lastSentAt),
      countIfAny(text.failures, resend.consecutiveFailures),
      agoIfAny(text.lastFailure, resend.lastFailureAt),
    ),
    nvidia: lines(
      { label: text.configured, value: mark(nvidia.configured) },
      ago(text.lastCall, nvidia.lastCallAt),
      agoIfAny(text.lastFailure, nvidia.lastFailureAt),
    ),
    prices: priceFigures(scrapers, language),
    posthog: posthog?.configured
      ? lines(
          {
            label: text.events,
            value:
              posthog.events30d === undefined ? MISSING : `${(posthog.events30d / 1000).toFixed(1)}k / 1M`,
          },
          { label: text.usage, value: percent(posthog.eventPct) },
          { label: text.persons, value: posthog.persons ?? MISSING },
        )
      : lines({ label: text.configured, value: mark(posthog?.configured) }),
    turnstile: lines(
      {
        label: text.successRate,
        value: turnstile.successRate == null ? text.noData : percent(turnstile.successRate),
      },
      { label: text.validations, value: amount(turnstile.successes, ` / ${turnstile.total ?? MISSING}`) },
      countIfAny(text.errors, turnstile.errors),
      countIfAny(text.expired, turnstile.expiries),
      ago(text.lastSuccess, turnstile.lastSuccessAt),
      agoIfAny(text.lastError, turnstile.lastErrorAt),
    ),
  }
}

function priceFigures({ yahoo, tmx, exchangeRate }: PriceSourcesWire, language: Language): Metric[] {
  const text = CARD_TEXTS[language]
  const success = (time: string | null | undefined) => `✓ ${formatAgo(time, language === 'fr')}`
  const failures = (count: number | undefined) => `✗ ${count ?? MISSING} failures`
  const { rate, cacheAgeMinutes } = exchangeRate
  return [
    {
      label: 'Yahoo Finance',
      value: !yahoo.status
        ? MISSING
        : yahoo.status === 'ok'
          ? success(yahoo.lastSuccessAt)
          : failures(yahoo.consecutiveFailures),
    },
    {
      label: 'TMX Money',
      value: tmx.lastSuccessAt
        ? success(tmx.lastSuccessAt)
        : tmx.consecutiveFailures
          ? failures(tmx.consecutiveFailures)
          : MISSING,
    },
    {
      label: 'USD/CAD',
      value: rate
        ? language === 'fr'
          ? `${formatNumber(rate, language, 4)}\u00a0$`
          : `$${formatNumber(rate, language, 4)}`
        : MISSING,
    },
    {
      label: text.rateAge,
      value: cacheAgeMinutes == null ? MISSING : `${cacheAgeMinutes} min`,
      isMuted: true,
    },
  ]
}
