import { CreditCard } from 'lucide-react'
import { useEffect } from 'react'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { useCalculation } from '../kit/calculation/useCalculation'
import { useToolForm } from '../kit/form/useToolForm'
import { ToolHeader } from '../kit/layout/ToolHeader'
import { ToolLayout } from '../kit/layout/ToolLayout'
import { CarLoanOffer } from './CarLoanOffer'
import { simulateDebtPayoff } from './calculation'
import { monthlyPayments } from './carLoan'
import { DEBT_FORM } from './form'
import { IncompleteDebts } from './list/IncompleteDebts'
import { debtEntries, hasRate, isBeingPaid, starterDebts } from './list/debts'
import { useStarterNames } from './list/useStarterNames'
import { PayoffResult } from './PayoffResult'
import { PlannerInputs } from './PlannerInputs'
import { TEXTS } from './texts'

/** Tells in which month each debt is paid off, and what an extra payment saves. */
export function DebtPayoffPlanner() {
  const { language, t } = useLanguage()
  const text = TEXTS[language]
  const { province, carMonthlyPayment, setMonthlyDebtPayments, setCarDebtPayment } = useSharedProfile()
  const form = useToolForm('debt', DEBT_FORM, { defaults: { debts: starterDebts(language) } })
  useStarterNames(form)
  const { debts, method, extraPayment, frequency } = form.values
  const entries = debtEntries(debts, province, language)

  // Other calculators use these. A loan's payment counts even if its balance wasn't entered.
  const payments = monthlyPayments(entries)
  useEffect(() => setMonthlyDebtPayments(payments.debts), [setMonthlyDebtPayments, payments.debts])
  useEffect(() => setCarDebtPayment(payments.carsInDebts), [setCarDebtPayment, payments.carsInDebts])

  const plan = {
    // Without its rate, what a debt costs is unknown.
    debts: entries.filter((debt, index) => isBeingPaid(debt) && hasRate(debts[index])),
    method,
    extra: parseNumberOr(extraPayment, 0),
    frequency,
  }
  const { result: payoff = null } = useCalculation(simulateDebtPayoff, plan)
  return (
    <ToolLayout
      header={
        <ToolHeader
          icon={<CreditCard size={24} aria-hidden />}
          title={t('tools.debt')}
          subtitle={text.subtitle}
          autoSave={form.autoSave}
          offers={carMonthlyPayment > 0 ? <CarLoanOffer field={form.field('debts')} /> : undefined}
        />
      }
      inputs={<PlannerInputs form={form} />}
      results={
        <PayoffResult plan={plan} payoff={payoff} incomplete={<IncompleteDebts debts={debts} needsRate />} />
      }
    />
  )
}
