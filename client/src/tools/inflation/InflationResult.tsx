import { CPI_CATEGORIES, CPI_LATEST_YEAR, CPI_REGIONS } from '../../data/priceIndex/priceIndex'
import { cpiCagr } from '../../engines/inflation'
import { formatCurrency, formatNumber, formatPercent } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import { twoSeriesColors } from '../../ui/chart/theme'
import { StepLabel } from '../../ui/panes/StepLabel'
import { useCalculation } from '../kit/calculation/useCalculation'
import type { ToolForm } from '../kit/form/useToolForm'
import '../kit/layout/layout.css'
import { ToolEmptyState } from '../kit/layout/ToolEmptyState'
import { MainFigure } from '../kit/results/Figures'
import { SeriesChart } from '../kit/results/SeriesChart'
import { type Conversion, convert, pastYearOf, purchasingPowerSince } from './calculation'
import type { INFLATION_FORM } from './form'
import type { InflationView } from './InflationCalculator'
import { useInflationMoney } from './money'
import { RaiseCheck } from './RaiseCheck'
import { TEXTS } from './texts'

function Outcome({ conversion, view }: { conversion: Conversion; view: InflationView }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const money = useInflationMoney()
  const region = CPI_REGIONS[view.region][language]
  switch (conversion.kind) {
    case 'backward': {
      const { amount, fromYear, result, usedFallback, fallbackReason, usedRegion } = conversion
      const category = CPI_CATEGORIES[view.category][language].toLocaleLowerCase(`${language}-CA`)
      const details = view.isAdvanced ? ` (${region}, ${category})` : ''
      const isCanada = usedRegion === 'CA' && view.region !== 'CA'
      return (
        <>
          <MainFigure
            color="var(--accent-blue)"
            value={money(result)}
            label={text.powerIn(CPI_LATEST_YEAR)}
            aside={text.ofAmountIn(money(amount), fromYear) + details}
          />
          {usedFallback && (
            <p className="tool-note" data-tone={isCanada ? 'warning' : undefined}>
              {isCanada ? text.canadaUsed : fallbackReason}
            </p>
          )}
        </>
      )
    }
    case 'forward': {
      const { amount, years, rate, nominalFuture, purchasingPowerToday } = conversion
      const when = text.inYears(years)
      const place = view.isAdvanced ? ` (${region})` : ''
      return (
        <>
          <MainFigure
            color="var(--accent-blue)"
            value={money(purchasingPowerToday)}
            label={text.worthToday}
            aside={text.ofAmountThen(money(amount), when + place, formatPercent(rate, language, 2))}
          />
          <p className="tool-note">{text.noForecast}</p>
          <p>{text.toPreserve(money(nominalFuture), when)}</p>
        </>
      )
    }
    case 'future':
      return <ToolEmptyState message={text.future(conversion.year)} />
    default:
      return <ToolEmptyState message={text[conversion.kind]} />
  }
}

export function InflationResult({
  form,
  view,
}: {
  form: ToolForm<typeof INFLATION_FORM>
  view: InflationView
}) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { theme } = useTheme()
  const { values } = form
  const { region, isAdvanced } = view
  const category = isAdvanced ? view.category : 'all-items'
  const conversion = convert({
    ...values,
    assumedRate: view.assumedRate,
    region,
    category,
    checksFirstYear: !isAdvanced,
  })
  const { result: series = [] } = useCalculation(
    purchasingPowerSince,
    { fromYear: pastYearOf(values.pastYear), region, category },
    isAdvanced && values.mode === 'backward',
  )
  return (
    <>
      <StepLabel num="02" title={isAdvanced ? text.resultsStep : text.adjustedStep} />
      <Outcome conversion={conversion} view={view} />
      {series.length > 1 && (
        <>
          <p className="tool-note">{text.powerSince(series[0]?.year ?? 0)}</p>
          <SeriesChart
            kind="lines"
            data={series}
            step="year"
            stepName={text.year}
            name={text.chartName}
            format={(value) => formatNumber(value, language, 3)}
            axisFormat={(value) => formatCurrency(value, language, { decimals: 2 })}
            baseline={1}
            minTickGap={20}
            series={[{ key: 'purchasingPower', name: text.power, color: twoSeriesColors(theme)[0] }]}
          />
        </>
      )}
      {isAdvanced && <RaiseCheck form={form} region={region} />}
      <p className="tool-note">
        {text.defaultRate(CPI_REGIONS[region][language], formatPercent(cpiCagr(region, 5), language, 2))}
      </p>
    </>
  )
}
