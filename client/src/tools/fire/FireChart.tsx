import type { DetailedFireProjection, FireProjection } from '../../engines/retirement/fireProjection'
import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import { gainColor, lossColor, RETIREMENT_SERIES_COLORS, twoSeriesColors } from '../../ui/chart/theme'
import { TogglePill } from '../../ui/toggles/toggles'
import '../kit/layout/layout.css'
import { ChartTypeSelector } from '../kit/results/ChartTypeSelector'
import { SeriesChart } from '../kit/results/SeriesChart'
import { barsAreasOptions } from '../kit/results/useBreakdownView'
import { TEXTS } from './texts'

export interface ChartView {
  kind: 'areas' | 'bars'
  hasWithdrawals: boolean
}

interface FireChartProps {
  simple: FireProjection
  /** Null on the tab without pensions. */
  detailed: DetailedFireProjection | null
  isQuebec: boolean
  years: number
  view: ChartView
  setView: (view: ChartView) => void
}

/** The savings on their way to the target, or where the income comes from after that. */
export function FireChart({ simple, detailed, isQuebec, years, view, setView }: FireChartProps) {
  const { language, t } = useLanguage('fire')
  const text = TEXTS[language]
  const { theme } = useTheme()
  const { target, retirementAge, yearsToFire } = detailed ?? simple
  const { portfolio, cpp, oas, gis } = RETIREMENT_SERIES_COLORS
  const series = detailed
    ? [
        { key: 'portfolioDraw', name: t('fire.income.portfolio'), color: portfolio },
        { key: 'cpp', name: t(isQuebec ? 'fire.qpp.short' : 'fire.cpp.short'), color: cpp },
        { key: 'oas', name: t('fire.oas.short'), color: oas },
        { key: 'gis', name: t('fire.gis.short'), color: gis },
      ]
    : [
        { key: 'portfolio', name: text.currentPortfolio, color: twoSeriesColors(theme)[0] },
        ...(view.hasWithdrawals
          ? [{ key: 'withdrawal', name: text.withWithdrawals, color: lossColor(theme), isLine: true }]
          : []),
      ]
  return (
    <>
      <div className="tool-chart-head">
        {detailed ? (
          <span />
        ) : (
          <TogglePill
            checked={view.hasWithdrawals}
            onToggle={() => setView({ ...view, hasWithdrawals: !view.hasWithdrawals })}
          >
            {view.hasWithdrawals ? text.withdrawalsShown : text.showWithdrawals}
          </TogglePill>
        )}
        <ChartTypeSelector
          value={view.kind}
          onChange={(kind) => setView({ ...view, kind })}
          options={barsAreasOptions(language, 'bars', 'areas')}
        />
      </div>
      <SeriesChart
        key={detailed ? 'detailed' : 'simple'}
        kind={view.kind}
        isStacked={detailed !== null}
        name={text.chartName(formatCurrency(target, language), retirementAge)}
        data={(detailed ?? simple).chartData.slice(0, years + 1)}
        step="age"
        stepName={text.age}
        series={series}
        target={detailed ? undefined : target}
        targetLabel={text.target}
        marker={
          retirementAge !== null && yearsToFire !== null && yearsToFire <= years
            ? { at: retirementAge, label: 'FIRE', color: gainColor(theme) }
            : undefined
        }
        hideZeroRows={detailed !== null}
        minTickGap={20}
      />
    </>
  )
}
