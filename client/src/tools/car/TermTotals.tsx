import { formatCurrency, MISSING } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { type Figure, Figures } from '../kit/results/Figures'
import { leaseTotalBreakdown, loanTotalBreakdown, taxBreakdownText } from './breakdowns'
import { RESULT_TEXTS } from './resultTexts'
import type { Car } from './useCar'

/** What the car costs until the loan or the lease ends. */
export function TermTotals({ car: { form, figures } }: { car: Car }) {
  const { language } = useLanguage()
  const text = RESULT_TEXTS[language]
  const money = (amount: number) => formatCurrency(amount, language)
  const { isLease, loan, lease } = figures
  const loanMonths = Number(form.values.loanTerm) * 12
  const taxes = isLease ? lease?.taxBreakdown : loan.taxBreakdown
  const totals: Figure[] = isLease
    ? [
        {
          label: text.totalLeaseCost,
          tip: leaseTotalBreakdown(figures, Number(form.values.leaseTerm), language),
          value: lease ? money(lease.totalPaid) : MISSING,
        },
      ]
    : [
        {
          label: text.totalLoanCost,
          tip: loanTotalBreakdown(figures, loanMonths, language),
          value: money(loan.totalPaid),
        },
        {
          label: text.totalInterest,
          tip: text.totalInterestTip(money(loan.monthly), loanMonths, money(loan.principal)),
          value: money(loan.totalInterest),
        },
      ]
  if (taxes && taxes.totalTax > 0) {
    totals.push({
      label: text.taxes,
      tip: taxBreakdownText(taxes, figures, language),
      value: money(taxes.totalTax),
    })
  }
  return <Figures figures={totals.map((total) => ({ ...total, muted: true }))} />
}
