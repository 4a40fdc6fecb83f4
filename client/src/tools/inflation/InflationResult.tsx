import { LateBlock } from '../../blocks/errorBoundary/LateBlock'
import { onDemand } from '../../lib/onDemand'
import '../kit/layout/layout.css'
import { CHART_PLACE_PX } from '../kit/results/LazyGrowthChart'
import { CPI_CATEGORIES, CPI_LATEST_YEAR, CPI_REGIONS } from '../../data/priceIndex/priceIndex'
import { cpiCagr } from '../../engines/inflation'
import { formatPercent } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { MetricCard } from '../../ui/metricCard/MetricCard'
import { StepLabel } from '../../ui/panes/StepLabel'
import type { ToolForm } from '../kit/form/useToolForm'
import { ToolEmptyState } from '../kit/layout/ToolEmptyState'
import { type Conversion, convert, pastYearOf, purchasingPowerSince } from './calculation'
import type { INFLATION_FORM } from './form'
import type { InflationView } from './InflationCalculator'
import { useInflationMoney } from './money'
import { RaiseCheck } from './RaiseCheck'
import { TEXTS } from './texts'

const PurchasingPowerChart = onDemand(
  async () => (await import('./PurchasingPowerChart')).PurchasingPowerChart,
)

const InflationResultCard = ({ value, label, aside }: { value: string; label: string; aside: string }) => (
  <MetricCard
    value={value}
    color="var(--accent-blue)"
    label={
      <>
        {label}
        <br />
        {aside}
      </>
    }
  />
)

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
          <InflationResultCard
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
          <InflationResultCard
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
  const series =
    isAdvanced && values.mode === 'backward'
      ? purchasingPowerSince(pastYearOf(values.pastYear), region, category)
      : []
  return (
    <>
      <StepLabel num="02" title={isAdvanced ? text.resultsStep : text.adjustedStep} />
      <Outcome conversion={conversion} view={view} />
      {series.length > 1 && (
        <LateBlock heightPx={CHART_PLACE_PX}>
          <PurchasingPowerChart series={series} />
        </LateBlock>
      )}
      {isAdvanced && <RaiseCheck form={form} region={region} />}
      <p className="tool-note">
        {text.defaultRate(CPI_REGIONS[region][language], formatPercent(cpiCagr(region, 5), language, 2))}
      </p>
    </>
  )
}
