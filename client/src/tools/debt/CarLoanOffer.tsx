import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import type { ToolField } from '../kit/form/useToolForm'
import { SuggestionCallout } from '../kit/notices/SuggestionCallout'
import { findCarDebt, isCarOffered, withCar } from './carLoan'
import { MOST_PLANNED_DEBTS } from './list/DebtList'
import type { DebtRow } from './list/debts'
import { TEXTS as LIST_TEXTS } from './list/texts'
import { TEXTS } from './texts'

/** Suggests adding the car calculator's loan to the list. */
export function CarLoanOffer({ field }: { field: ToolField<readonly DebtRow[]> }) {
  const { t, language } = useLanguage('debt', 'car')
  const { carMonthlyPayment, carLoanRate, carLoanBalance } = useSharedProfile()
  const debts = field.value
  const known = findCarDebt(debts)
  return (
    <SuggestionCallout
      isTaken={!isCarOffered(debts, carMonthlyPayment, MOST_PLANNED_DEBTS)}
      // One text, as in the headline of the result.
      label={
        t('car.importCar') +
        (known ? ` → ${t('debt.updateExisting')} ${TEXTS[language].quoted(known.name)}` : '')
      }
      pillLabel={t('car.importCar')}
      value={
        <span data-ph-mask="">
          {formatCurrency(carMonthlyPayment, language)}
          {TEXTS[language].perMonth}
        </span>
      }
      actionLabel={t(known ? 'debt.updateDebt' : 'car.addToDebt')}
      onAction={() => {
        const car = { payment: carMonthlyPayment, rate: carLoanRate, balance: carLoanBalance }
        field.onChange(withCar(debts, car, LIST_TEXTS[language].carLoan))
      }}
    />
  )
}
