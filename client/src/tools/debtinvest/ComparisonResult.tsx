import { type ReactNode, useId } from 'react'
import { useLanguage } from '../../state/language/LanguageProvider'
import '../../ui/fields/fields.css'
import { StepLabel } from '../../ui/panes/StepLabel'
import { PctInput } from '../../ui/percentInput/PctInput'
import type { ToolField } from '../kit/form/useToolForm'
import { ChartTypeSelector } from '../kit/results/ChartTypeSelector'
import { plotOnDemand } from '../kit/results/plotOnDemand'
import { yearUnit } from '../kit/yearWords'
import { type DebtInvestComparison, MAX_YEARS } from './calculation'
import { useChartMode } from './chartMode'
import './debtinvest.css'
import { PlanFigures, WinnerBanner } from './PlanFigures'
import { TEXTS } from './texts'

const PlansChart = plotOnDemand(async () => (await import('./PlansPlot')).PlansPlot)

interface ComparisonResultProps {
  comparison: DebtInvestComparison
  /** Percent a year, as typed. */
  investReturn: string
  years: ToolField
  /** Names the debts that aren't in the result. */
  incomplete: ReactNode
}

export function ComparisonResult({ comparison, investReturn, years, incomplete }: ComparisonResultProps) {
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
      {incomplete}
      <PlanFigures comparison={comparison} />
      <PlansOverTime comparison={comparison} years={years} />
    </>
  )
}

function PlansOverTime({ comparison, years }: Pick<ComparisonResultProps, 'comparison' | 'years'>) {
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
            suffix={yearUnit(years.value, language)}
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
