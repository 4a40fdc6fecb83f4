import { useId } from 'react'
import { formatCurrency, formatPercentText } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import '../../ui/fields/fields.css'
import { StepLabel } from '../../ui/panes/StepLabel'
import { PctInput } from '../../ui/percentInput/PctInput'
import { usePlayOnce } from '../../ui/playOnce/usePlayOnce'
import type { ToolField } from '../kit/form/useToolForm'
import { ChartTypeSelector } from '../kit/results/ChartTypeSelector'
import { type Figure, Figures } from '../kit/results/Figures'
import { plotOnDemand } from '../kit/results/plotOnDemand'
import { useSpokenResult } from '../kit/results/useSpokenResult'
import { type DebtInvestComparison, isTie, MAX_YEARS } from './calculation'
import { useChartMode } from './chartMode'
import './debtinvest.css'
import { TEXTS } from './texts'

const PlansChart = plotOnDemand(async () => (await import('./PlansPlot')).PlansPlot)

interface ComparisonResultProps {
  comparison: DebtInvestComparison
  /** Percent a year, as typed. */
  investReturn: string
  years: ToolField
}

export function ComparisonResult({ comparison, investReturn, years }: ComparisonResultProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const isMinimumOnly = comparison.method === 'minimumOnly'
  return (
    <>
      <StepLabel
        num="03"
        title={text.outcomeStep}
        caption={isMinimumOnly ? text.minimumOnlyCaption : text.comparedCaption}
      />
      <WinnerBanner comparison={comparison} investReturn={investReturn} />
      <PlanFigures comparison={comparison} />
      <PlansOverTime comparison={comparison} years={years} />
    </>
  )
}

function WinnerBanner({ comparison, investReturn }: Omit<ComparisonResultProps, 'years'>) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { ref, shouldPlay } = usePlayOnce<HTMLDivElement>('debt-vs-invest-winner-banner', 'session')
  const { method, strategy, gain, years } = comparison
  const isMinimumOnly = method === 'minimumOnly'
  const margin = formatCurrency(gain, language, { abs: true })
  const plan = text[strategy]
  const winner = isTie(gain) ? 'tie' : gain > 0 ? 'debt' : 'invest'
  const headline = {
    tie: text.tie,
    debt: isMinimumOnly ? text.switchingGains(plan, margin) : text.debtWins(plan, margin),
    invest: isMinimumOnly ? text.minimumBeats(plan, margin) : text.investWins(margin),
  }[winner]
  useSpokenResult(headline)
  return (
    <div ref={ref} className="winner-banner" data-winner={winner}>
      <strong className={shouldPlay ? 'winner-banner-shimmer' : undefined}>{headline}</strong>
      <span>{text.after(years)}</span>
      {!isMinimumOnly && <small>{text.assumes(formatPercentText(investReturn, language))}</small>}
    </div>
  )
}

function PlanFigures({ comparison }: { comparison: DebtInvestComparison }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { method, strategy, debtsFirst, plans, interestSaved } = comparison
  const { minimums, avalanche, snowball } = plans
  const money = (amount: number) => formatCurrency(amount, language)
  const debtFree = (plan: string, month: number | null, color: string): Figure => ({
    label: text.debtFree(plan),
    ...(month === null ? { value: text.never, muted: true } : { value: text.span(month), color }),
  })
  const [blue, green] = ['var(--accent-blue)', 'var(--accent-green)']
  const ofMinimums = debtFree(text.minimums, minimums.debtFreeMonth, green)
  const figures: Figure[] =
    method === 'minimumOnly'
      ? [
          ofMinimums,
          { label: text.netWorthOf(text.minimums), value: money(minimums.finalNetWorth), color: green },
          ...[avalanche, snowball].map((plan, index) => ({
            label: text.ifPlan(index === 0 ? text.avalanche : text.snowball),
            value: money(plan?.finalNetWorth ?? 0),
            muted: true,
          })),
          { label: text.interestSavedBy(text[strategy]), value: money(interestSaved) },
        ]
      : [
          debtFree(text[strategy], debtsFirst.debtFreeMonth, blue),
          ofMinimums,
          { label: text.netWorthOf(text[strategy]), value: money(debtsFirst.finalNetWorth), color: blue },
          { label: text.netWorthOf(text.investing), value: money(minimums.finalNetWorth), color: green },
          { label: text.interestSaved, value: money(interestSaved) },
        ]
  return (
    <>
      <Figures figures={figures.slice(0, 2)} />
      <Figures figures={figures.slice(2)} />
    </>
  )
}

function PlansOverTime({ comparison, years }: Omit<ComparisonResultProps, 'investReturn'>) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const [mode, setMode] = useChartMode()
  const yearsId = useId()
  const plan = text[comparison.strategy]
  const isNetWorth = mode === 'netWorth'
  return (
    <>
      <div className="plans-head">
        <h4>{isNetWorth ? text.netWorthOverTime : text.investmentsOverTime}</h4>
        <div>
          <label htmlFor={yearsId}>{text.projection}</label>
          <PctInput
            inputId={yearsId}
            value={years.value}
            onChange={years.onChange}
            defaultValue={years.initial}
            suffix={text.yearsUnit}
            min={1}
            max={MAX_YEARS}
            step={1}
            validationRule={{ type: 'years-count', min: 1, max: MAX_YEARS, allowClamp: true }}
          />
        </div>
        <ChartTypeSelector
          value={mode}
          onChange={setMode}
          options={[
            { key: 'netWorth', label: text.netWorth },
            { key: 'investments', label: text.investments },
          ]}
        />
      </div>
      {!isNetWorth && (
        <p className="plans-note">
          {comparison.method === 'minimumOnly' ? text.minimumOnlyNote(plan) : text.comparedNote(plan)}
        </p>
      )}
      <PlansChart comparison={comparison} mode={mode} />
    </>
  )
}
