import type { QuoteSourcesWire } from '../../../data/wire/admin/infrastructure'
import { bilingual } from '../../../lib/bilingual'
import { formatNumber } from '../../../lib/format'
import type { Language } from '../../../lib/language'
import { formatAgo, formatPctBounded } from './formats'
import type { Metric } from './ServiceHealthCard'

const TEXTS = bilingual({
  primary: { en: 'Primary — Yahoo', fr: 'Source primaire — Yahoo' },
  fallback: { en: 'Fallback — Twelve Data / variants', fr: 'Repli — Twelve Data / variantes' },
  unresolved: { en: 'Unresolved', fr: 'Non résolus' },
  success: { en: 'Success rate', fr: 'Taux de succès' },
  sample: { en: 'Sample', fr: 'Échantillon' },
  window: {
    en: (total: string, ago: string) => `${total} quotes · window open since ${ago}`,
    fr: (total: string, ago: string) => `${total} requêtes · fenêtre ouverte ${ago}`,
  },
  lifetime: {
    en: (total: string) => `all time · ${total} quotes`,
    fr: (total: string) => `depuis le début · ${total} requêtes`,
  },
  tooFew: {
    en: (total: string, least: string) => `not enough data (${total} of ${least})`,
    fr: (total: string, least: string) => `pas assez de données (${total} sur ${least})`,
  },
  allTime: { en: 'All time', fr: 'Depuis le début' },
  ofPrimary: { en: 'primary', fr: 'primaire' },
  split: {
    en: (primary: string, fallback: string, unresolved: string) =>
      `Source split: ${primary} primary, ${fallback} fallback, ${unresolved} unresolved`,
    fr: (primary: string, fallback: string, unresolved: string) =>
      `Répartition des sources\u00a0: ${primary} primaire, ${fallback} repli, ${unresolved} non résolus`,
  },
})

/** Which source has answered, as lines and as a bar. */
export function quoteFigures(sources: QuoteSourcesWire, language: Language) {
  const text = TEXTS[language]
  const count = (value: number) => formatNumber(value, language)
  const percent = (...share: Parameters<typeof formatPctBounded>) =>
    formatPctBounded(...share).replace('%', language === 'fr' ? '\u00a0%' : '%')
  const { basis, window, lifetime, minSample, windowStartedAt } = sources
  const figures = basis === 'window' ? window : lifetime
  const { total, breakdown } = figures
  const primary = breakdown.yahooPrimary
  const degraded = breakdown.twelveData + breakdown.yahooVariant
  const { failed } = breakdown
  const primaryPct = percent(figures.primaryRate, primary, total)
  const degradedPct = percent(figures.degradedRate, degraded, total)
  const failedPct = percent(figures.failedRate, failed, total)

  const sample = () => {
    if (basis === 'window') return text.window(count(total), formatAgo(windowStartedAt, language === 'fr'))
    return basis === 'lifetime' ? text.lifetime(count(total)) : text.tooFew(count(total), count(minSample))
  }
  const metrics: Metric[] = [
    { label: text.primary, value: `${primaryPct} · ${count(primary)}` },
    { label: text.fallback, value: `${degradedPct} · ${count(degraded)}` },
    { label: text.unresolved, value: `${failedPct} · ${count(failed)}` },
    { label: text.success, value: percent(figures.successRate, total - failed, total) },
    { label: text.sample, value: sample(), isMuted: true },
  ]
  if (basis === 'window' && lifetime.total > window.total) {
    const share = percent(lifetime.primaryRate, lifetime.breakdown.yahooPrimary, lifetime.total)
    const value = `${share} ${text.ofPrimary} · ${count(lifetime.total)}`
    metrics.push({ label: text.allTime, value, isMuted: true })
  }
  return {
    metrics,
    bar: { primary, degraded, failed, label: text.split(primaryPct, degradedPct, failedPct) },
  }
}
