import { PAY_FREQUENCIES, type PayrollResult } from '../../engines/payroll'
import { payrollRateLabels } from '../../engines/ruleFigures'
import type { Language } from '../../lib/language'
import type { PayEstimate } from './calculation'
import { PAYROLL_COLORS } from './colors'
import type { PayrollValues } from './form'
import { LINE_TEXTS, LINE_TIPS } from './lineTexts'

export interface PayrollLine {
  label: string
  /** Dollars for one pay; negative for a credit. */
  amount: number
  /** Dollars a year. */
  annual: number
  color: string
  tip: string
  isCredit: boolean
}

type Place = Pick<PayrollValues, 'selectedProvince' | 'frequency'>

/** A smaller amount is only a rounding error. */
const LEAST_SHOWN = 0.01

/** Everything that is taken off a pay, from taxes to the person's own deductions. */
export function payrollLines(
  { result, extras }: Pick<PayEstimate, 'result' | 'extras'>,
  { selectedProvince, frequency }: Place,
  language: Language,
): PayrollLine[] {
  const inQuebec = selectedProvince === 'QC'
  const text = LINE_TEXTS[language]
  const tips = LINE_TIPS[language]
  const rates = payrollRateLabels(language)
  const eiRate = inQuebec ? text.reducedEi(rates.eiRateQc) : rates.eiRate
  const line = (
    label: string,
    amount: number,
    color: keyof typeof PAYROLL_COLORS,
    tip: string,
    isShown = true,
  ) => ({
    label,
    amount,
    annual: amount * PAY_FREQUENCIES[frequency],
    color: PAYROLL_COLORS[color],
    tip,
    isCredit: false,
    isShown,
  })
  const { qcAbatement, provHealthPremium, rpaEmployee, rrspEmployee } = result
  const lines = [
    // The federal tax before Quebec's abatement, which has a line of its own.
    line(text.fedTax, result.fedTax + qcAbatement, 'fedTax', tips.fedTax),
    {
      ...line(text.qcAbatement(rates.qcAbatement), -qcAbatement, 'fedTax', tips.qcAbatement(rates), inQuebec),
      isCredit: true,
    },
    line(text.provTax, result.provTax, 'provTax', tips.provTax),
    line(inQuebec ? text.qpp : text.cpp, result.cpp, 'cpp', inQuebec ? tips.qpp(rates) : tips.cpp(rates)),
    line(inQuebec ? text.qpp2 : text.cpp2, result.cpp2, 'cpp', tips.cpp2(rates), result.cpp2 > LEAST_SHOWN),
    line(text.ei, result.ei, 'ei', tips.ei(eiRate)),
    line(text.qpip, result.qpip, 'qpip', tips.qpip(rates), inQuebec),
    line(text.health, provHealthPremium, 'health', tips.health(rates), provHealthPremium > LEAST_SHOWN),
    line(text.rpa, rpaEmployee, 'rpa', tips.rpa, rpaEmployee > LEAST_SHOWN),
    line(text.rrsp, rrspEmployee, 'rrsp', tips.rrsp, rrspEmployee > LEAST_SHOWN),
    ...result.extraDeductions.map(({ label, amount }, index) => {
      const isBeforeTax = extras.extraDeductions?.[index]?.sourceDeductible
      return line(label, amount, 'extra', isBeforeTax ? tips.unionDues : tips.extra)
    }),
  ]
  return lines.filter(({ isShown }) => isShown).map(({ isShown: _, ...shown }) => shown)
}

/** How the gross pay is divided: the largest part first, the net pay last. */
export function payrollBreakdown(result: PayrollResult, province: string, language: Language) {
  const inQuebec = province === 'QC'
  const text = LINE_TEXTS[language]
  const part = (label: string, value: number, color: keyof typeof PAYROLL_COLORS) => ({
    label,
    value,
    color: PAYROLL_COLORS[color],
  })
  const { provHealthPremium } = result
  const parts = [
    part(text.fedTax, result.fedTax, 'fedTax'),
    part(text.provTaxShort, result.provTax, 'provTax'),
    part(inQuebec ? text.qpp : text.cpp, result.cpp + result.cpp2, 'cpp'),
    part(text.eiShort, result.ei, 'ei'),
    part(text.qpip, result.qpip, 'qpip'),
    part(text.healthShort, provHealthPremium > LEAST_SHOWN ? provHealthPremium : 0, 'health'),
    part(text.other, result.totalExtra, 'extra'),
  ].sort((a, b) => b.value - a.value)
  return [...parts, part(text.net, Math.max(0, result.netPay), 'net')].filter(({ value }) => value > 0)
}
