import type { ProjectedYear } from '../../engines/portfolioProjection'
import { formatCompactCurrency } from '../../lib/compactCurrency'
import { formatNumber } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import { gainColor } from '../../ui/chart/theme'
import { MetricCard } from '../../ui/metricCard/MetricCard'
import './projections.css'
import { TEXTS } from './texts'

/** The amounts at the end of the last year. */
export function ProjectionFigures({ drip, noDrip, invested }: ProjectedYear) {
  const { t, language } = useLanguage('portfolio')
  const text = TEXTS[language]
  const color = gainColor(useTheme().theme)
  const money = (amount: number) => formatCompactCurrency(amount, { language })
  const multiple = invested > 0 ? drip / invested : 0
  return (
    <div className="projection-figures">
      <MetricCard value={money(drip)} label={text.finalValue} color={color} />
      <MetricCard value={`${formatNumber(multiple, language, 1)}x`} label={text.totalGrowth} color={color} />
      <MetricCard value={money(invested)} label={text.totalContributions} muted />
      <MetricCard value={`+${money(drip - noDrip)}`} label={t('proj.metric.dripAdvantage')} color={color} />
    </div>
  )
}
