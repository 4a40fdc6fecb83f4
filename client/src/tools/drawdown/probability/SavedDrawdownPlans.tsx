import { useState } from 'react'
import { STORAGE_KEYS } from '../../../data/storageKeys'
import { STRATEGY_NAMES } from '../../../engines/retirement/drawdown/strategies'
import { formatCurrency } from '../../../lib/format'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { type FormFields, type FormValues, readValues } from '../../kit/form/fields'
import { SavedPlans } from '../../kit/simulation/SavedPlans'
import { type DrawdownPlanSummary, readSummary } from './planSummary'
import { SAVED_PLANS_TEXTS } from './texts'

interface SavedDrawdownPlansProps<F extends FormFields> {
  /** The fields of the form that a plan restores. */
  fields: F
  /** The values of the whole form. */
  values: FormValues<F>
  /** The main results of the current plan, from `summarizePlan`. */
  summary: DrawdownPlanSummary
  onLoad: (values: FormValues<F>) => void
}

/** The plans that the person has saved. Two of them can be compared. */
export function SavedDrawdownPlans<F extends FormFields>(props: SavedDrawdownPlansProps<F>) {
  const { fields, values, summary, onLoad } = props
  const { language } = useLanguage()
  const text = SAVED_PLANS_TEXTS[language]
  const [kind] = useState(() => ({ key: STORAGE_KEYS.savedDrawdownPlans, inputs: fields, readSummary }))
  const money = (amount: number) => formatCurrency(amount, language)
  const strategyName = ({ strategy }: DrawdownPlanSummary) => STRATEGY_NAMES[strategy][language]
  const lastsTo = ({ exhaustionAge }: DrawdownPlanSummary) => exhaustionAge ?? text.lasts
  return (
    <SavedPlans
      kind={kind}
      inputs={readValues(fields, values, values)}
      summary={summary}
      onLoad={onLoad}
      factsOf={(plan) => (
        <>
          <span>{strategyName(plan)}</span>
          <span>{lastsTo(plan)}</span>
        </>
      )}
      figuresOf={(first) => [
        { label: text.strategy, valueOf: strategyName },
        { label: text.exhaustionAge, valueOf: lastsTo },
        { label: text.lifetimeTax, valueOf: (plan) => money(plan.totalLifetimeTax) },
        { label: text.endingBalance(first.untilAge), valueOf: (plan) => money(plan.endingBalance) },
        { label: text.netSpending, valueOf: (plan) => money(plan.netLifetimeSpending) },
      ]}
      comparisonNote={text.note}
    />
  )
}
