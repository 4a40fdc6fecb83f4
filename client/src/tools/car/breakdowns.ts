import { SALES_TAX_BY_PROVINCE } from '../../data/taxYear/salesTax'
import { formatCurrency, formatPercent } from '../../lib/format'
import type { Language } from '../../lib/language'
import type { TaxBreakdown } from './calculation'
import type { CarFigures } from './figures'

// How the main figures are worked out, line by line, for the tips beside them.

/** Quebec's rate has three decimals. */
export const taxRateText = (taxRate: number, language: Language) =>
  formatPercent(taxRate * 100, language, taxRate === SALES_TAX_BY_PROVINCE.QC ? 3 : 2)

type Prefix = '' | '+' | '−'

export const formatLabelValueLine = (fr: boolean, prefix: Prefix, label: string, value: string) =>
  `${prefix && `${prefix} `}${label}${fr ? '\u00a0' : ''}: ${value}`

export const formatPaymentsProduct = (
  fr: boolean,
  money: (amount: number) => string,
  count: number,
  amount: number,
) => {
  const each = formatCurrency(amount, fr ? 'fr' : 'en', { decimals: 2 })
  return `${count} ${fr ? 'paiements' : 'payments'} × ${each} = ${money(count * amount)}`
}

const joined = (lines: readonly (string | false)[]) => lines.filter((line) => line !== false).join('\n')

function writers(language: Language) {
  const fr = language === 'fr'
  const money = (amount: number) => formatCurrency(amount, language)
  const line = (prefix: Prefix, label: string, amount: number) =>
    formatLabelValueLine(fr, prefix, label, money(amount))
  return {
    fr,
    money,
    percent: (value: number) => formatPercent(value, language, 2),
    line,
    /** A line that is left out when its amount is 0. */
    lineIfAny: (prefix: Prefix, label: string, amount: number) => amount > 0 && line(prefix, label, amount),
  }
}

/** How much is borrowed to buy the car. */
export function financedBreakdown(figures: CarFigures, years: string, rate: number, language: Language) {
  const { loan, loanPrice, loanDown, tradeIn, tradeInOwed, taxRate, addOns } = figures
  const { fr, money, percent, line, lineIfAny } = writers(language)
  if (loan.principal <= 0) return fr ? 'Rien à financer.' : 'Nothing to finance.'
  const taxed = tradeIn > 0 ? ` ${fr ? 'de' : 'of'} ${money(Math.max(0, loanPrice - tradeIn))}` : ''
  const borrowed = money(loan.principal)
  return joined([
    line('', fr ? 'Prix' : 'Price', loanPrice),
    line(
      '+',
      `${fr ? 'Taxes' : 'Tax'} (${taxRateText(taxRate, language)}${taxed})`,
      loan.taxBreakdown.vehicleTax,
    ),
    lineIfAny('+', fr ? 'Ajouts financés' : 'Financed add-ons', addOns.financedPreTax + addOns.financedTax),
    lineIfAny('−', fr ? 'Mise de fonds' : 'Down payment', loanDown),
    lineIfAny('−', fr ? 'Reprise' : 'Trade-in', tradeIn),
    lineIfAny('+', fr ? 'Solde dû sur la reprise' : 'Still owed on trade-in', tradeInOwed),
    fr
      ? `= ${borrowed} financés sur ${years} ans à ${percent(rate)}`
      : `= ${borrowed} financed over ${years} yrs at ${percent(rate)}`,
  ])
}

/** What the monthly payment of the lease is made of. */
export function leasePaymentBreakdown({ lease, taxRate }: CarFigures, language: Language) {
  if (!lease) return ''
  const { fr, money } = writers(language)
  const perMonth = fr ? '/mois' : '/mo'
  const line = (prefix: Prefix, label: string, amount: number) =>
    formatLabelValueLine(fr, prefix, label, money(amount) + perMonth)
  const { depreciation, financeCharge, monthly } = lease
  const exceeded = fr ? ' (la mise de fonds la dépasse)' : ' (your down payment exceeds it)'
  return joined([
    line('', fr ? 'Dépréciation' : 'Depreciation', depreciation) + (depreciation < 0 ? exceeded : ''),
    line('+', fr ? 'Frais de financement' : 'Finance charge', financeCharge),
    line(
      '+',
      `${fr ? 'Taxes' : 'Tax'} (${taxRateText(taxRate, language)})`,
      (depreciation + financeCharge) * taxRate,
    ),
    `= ${money(monthly)}${perMonth}`,
  ])
}

const upfrontTotal = ({ addOns }: CarFigures) => addOns.upfrontPreTax + addOns.upfrontTax

export function loanTotalBreakdown(figures: CarFigures, months: number, language: Language) {
  const { loan, loanDown, tradeIn, tradeInOwed } = figures
  const { fr, money, lineIfAny } = writers(language)
  return joined([
    loan.monthly > 0 && formatPaymentsProduct(fr, money, months, loan.monthly),
    lineIfAny('+', fr ? 'Mise de fonds' : 'Down payment', loanDown),
    lineIfAny('+', fr ? 'Reprise' : 'Trade-in', tradeIn),
    lineIfAny('−', fr ? 'Solde dû sur la reprise' : 'Still owed on trade-in', tradeInOwed),
    lineIfAny('+', fr ? 'Ajouts payés comptant' : 'Add-ons paid upfront', upfrontTotal(figures)),
    `= ${money(loan.totalPaid)}`,
  ])
}

export function leaseTotalBreakdown(figures: CarFigures, months: number, language: Language) {
  const { lease, leaseDown } = figures
  if (!lease) return ''
  const { fr, money, lineIfAny } = writers(language)
  return joined([
    formatPaymentsProduct(fr, money, months, lease.monthly),
    lineIfAny('+', fr ? 'Mise de fonds' : 'Down payment', leaseDown),
    lineIfAny('+', fr ? 'Ajouts payés comptant' : 'Add-ons paid upfront', upfrontTotal(figures)),
    `= ${money(lease.totalPaid)}`,
    '',
    fr ? 'Vous rendez le véhicule à la fin du bail.' : 'You return the car at lease end.',
  ])
}

export function taxBreakdownText(
  { vehicleTax, addOnTax, totalTax }: TaxBreakdown,
  { exemptAddOns, province, taxRate }: CarFigures,
  language: Language,
) {
  const { fr, money } = writers(language)
  const exempt = exemptAddOns.map(({ labelEn, labelFr }) => (fr ? labelFr : labelEn)).join(', ')
  const rate = `${province} ${taxRateText(taxRate, language)}`.trim()
  return joined([
    `${fr ? 'Taxe sur le véhicule\u00a0: ' : 'Vehicle tax: '}${money(vehicleTax)}`,
    addOnTax > 0 && `${fr ? 'Taxe sur les ajouts\u00a0: ' : 'Add-ons tax: '}${money(addOnTax)}`,
    `${fr ? 'Total\u00a0: ' : 'Total: '}${money(totalTax)} (${rate})`,
    exempt !== '' && `${fr ? 'Non taxables\u00a0: ' : 'Exempt: '}${exempt}`,
  ])
}
