import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import '../../ui/metricCard/metricCard.css'
import '../../ui/surface/surface.css'
import { GlossaryTip } from '../../ui/tooltip/GlossaryTip'
import { formatKpiPercent } from '../figures/formats'
import { areDividendsHigh } from '../figures/holdingFigures'
import { useHoldingTotals } from '../figures/useHoldingTotals'
import './kpi.css'
import { TEXTS } from './texts'
import { useCue } from './useCue'

/** What the holdings pay out in a year. */
export function DividendsCard() {
  const { t, language } = useLanguage('portfolio', 'glossary')
  const { totalAnnualDivCad, yieldPercent } = useHoldingTotals()
  const cue = useCue(totalAnnualDivCad)
  const money = (amount: number) => formatCurrency(amount, language, { decimals: 2 })
  return (
    <section className={`surface-flat kpi-card${cue.isPulsing ? ' metric-cue' : ''}`}>
      <h2 className="kpi-label" aria-label={t('stats.dividends')}>
        {t('stats.dividends')}
        <GlossaryTip fieldKey="portfolio.annualDividends" />
      </h2>
      <p className={`kpi-value kpi-combined${cue.className}`} data-ph-mask="">
        {t('stats.perYearValue', { amt: money(totalAnnualDivCad) })}
      </p>
      <p className="kpi-muted" data-ph-mask="">
        {t('stats.yieldCaption', {
          pct: formatKpiPercent(yieldPercent, language),
          month: money(totalAnnualDivCad / 12),
        })}
      </p>
      {areDividendsHigh(yieldPercent) && <p className="kpi-muted">{TEXTS[language].notForLong}</p>}
    </section>
  )
}
