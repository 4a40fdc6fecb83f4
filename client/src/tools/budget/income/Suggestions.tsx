import { type ReactNode, useEffect, useState } from 'react'
import { TAX_YEAR } from '../../../data/taxYear/federal'
import { formatPercent } from '../../../lib/format'
import { onStorageIdentityChange } from '../../../state/identity/storageIdentity'
import { useSharedProfile } from '../../../state/sharedProfile/sharedProfileContext'
import { Button } from '../../../ui/button/Button'
import { passFocusOn } from '../../../ui/overlay/focus'
import { isSamePayment } from '../../debt/carLoan'
import { goalMonthlyNeeded } from '../../goal/calculation'
import { GOAL_FORM } from '../../goal/form'
import { readSavedForm } from '../../kit/form/openForm'
import { CollapsibleBody } from '../CollapsibleBody'
import { isCar, isDebt } from '../lines'
import { amountOf } from '../totals'
import type { Budget } from '../useBudget'
import { LineOffer } from './LineOffer'
import './suggestions.css'
import type { NetEstimate } from './useNetEstimate'

/** What the saved goal needs each month, in whole dollars; null without a goal to save for. */
function readGoal() {
  const goal = readSavedForm('goal', GOAL_FORM)
  const monthly = goal && goalMonthlyNeeded(goal.target, goal.current, goal.years, goal.rate)
  return monthly && Number.isFinite(monthly) ? { name: goal.goalName, monthly: Math.ceil(monthly) } : null
}

function NetOffer({ budget, estimate }: { budget: Budget; estimate: NonNullable<NetEstimate> }) {
  const { text, t, money, language } = budget
  const { netMonthly, effectiveRate, province, use } = estimate
  return (
    <div className="budget-offer">
      <div className="budget-offer__words">
        <strong>{text.netSuggestion}</strong>
        <span data-ph-mask="">{text.effectiveRate(formatPercent(effectiveRate, language, 1))}</span>
      </div>
      <span className="budget-offer__amount" data-ph-mask="">
        <strong>{money(netMonthly)}</strong>
        {text.perMonth}
      </span>
      <div className="budget-offer__action">
        <Button
          size="sm"
          variant="secondary"
          onClick={() => {
            passFocusOn()
            use()
          }}
        >
          {text.use}
        </Button>
      </div>
      <p>{t(province === 'QC' ? 'budget.taxNoteQC' : 'budget.taxNote', { year: TAX_YEAR })}</p>
    </div>
  )
}

/** The suggestions that the person has dismissed. They return when the planner is opened again. */
function useDismissed() {
  const [dismissed, setDismissed] = useState<readonly string[]>([])
  return {
    isDismissed: (offer: string) => dismissed.includes(offer),
    dismiss: (offer: string) => () => setDismissed((all) => [...all, offer]),
  }
}

/** What the profile and other calculators know already. */
export function Suggestions({ budget, estimate }: { budget: Budget; estimate: NetEstimate }) {
  const { text, t, values } = budget
  const { monthlyDebtPayments, carDebtPayment, carMonthlyPayment } = useSharedProfile()
  const [goal, setGoal] = useState(readGoal)
  useEffect(() => onStorageIdentityChange(() => setGoal(readGoal())), [])
  const { isDismissed, dismiss } = useDismissed()

  const names = values.categories.map(({ name }) => name)
  const debtNames = ['Debt Payments', 'Paiements de dettes']
  // The budget may already have a line for the car's payment: with that of the debts, it would be counted twice.
  const isCarPaid = values.categories.some(
    (line) => isCar(line.name) && isDebt(line.name) && amountOf(line) > 0,
  )
  const debtPayments = monthlyDebtPayments - (isCarPaid ? carDebtPayment : 0)
  const hasDebts =
    Math.round(debtPayments) > 0 && !names.some((name) => debtNames.includes(name)) && !isDismissed('debts')
  // The car's payment may already be among the debts: suggested again, it would be counted twice.
  const isCarInDebts = isSamePayment(carDebtPayment, carMonthlyPayment) && !isDismissed('debts')
  const hasCar = carMonthlyPayment > 0 && !isCarInDebts && !names.some(isCar) && !isDismissed('car')
  const hasGoal = goal !== null && !isDismissed('goal')
  const offers: ReactNode[] = [
    hasDebts && (
      <LineOffer
        key="debts"
        budget={budget}
        title={text.debts}
        lineName={t('budget.debtCategory')}
        origin={text.fromDebts}
        amount={debtPayments}
        pickerLabel={text.addDebtsTo}
        firstSection="fixed"
        onDismiss={dismiss('debts')}
      />
    ),
    hasCar && (
      <LineOffer
        key="car"
        budget={budget}
        title={text.car}
        origin={text.fromCar}
        amount={carMonthlyPayment}
        pickerLabel={text.addCarTo}
        firstSection="fixed"
        onDismiss={dismiss('car')}
      />
    ),
    hasGoal && (
      <LineOffer
        key="goal"
        budget={budget}
        title={goal.name || text.goal}
        origin={text.fromGoal}
        amount={goal.monthly}
        pickerLabel={text.addNamedTo(goal.name || text.goal)}
        firstSection="savings"
        onAdd={dismiss('goal')}
        onDismiss={dismiss('goal')}
      />
    ),
  ].filter(Boolean)
  const hasNet = estimate !== null && !estimate.isUsed
  return (
    <CollapsibleBody isOpen={hasNet || offers.length > 0}>
      <section className="budget-suggestions" aria-labelledby="budget-suggestions-title">
        <h4 id="budget-suggestions-title">{text.suggestions}</h4>
        {hasNet && <NetOffer budget={budget} estimate={estimate} />}
        {offers.length > 0 && <h5>{text.fromTools}</h5>}
        {offers}
      </section>
    </CollapsibleBody>
  )
}
