import { CARD_MIN_PAYMENT_FLOOR, QC_CARD_MIN_PAYMENT_PCT } from '../../data/calculatorDefaults'

export type DebtType = 'loan' | 'credit_card' | 'line_of_credit'

/** Dollars. */
export interface DebtEntry {
  id: number | string
  name: string
  balance: number
  /** A fraction a month. */
  monthlyRate: number
  /** The fixed payment of a loan. For a card or a line of credit, the least that the person wants to pay. */
  minPayment: number
  /** Without a type, the debt is a loan. */
  type?: DebtType
  province?: string
}

/** `balance` is what was owed before the month's interest. */
export function cardMinimumPayment(balance: number, interest: number, province?: string): number {
  const minimum =
    province === 'QC'
      ? Math.max(CARD_MIN_PAYMENT_FLOOR, (balance * QC_CARD_MIN_PAYMENT_PCT) / 100)
      : interest + CARD_MIN_PAYMENT_FLOOR
  return Math.min(minimum, balance + interest)
}

/** `owed` includes the month's interest. */
export function monthMinimumPayment(debt: DebtEntry, owed: number, interest: number): number {
  const entered = debt.minPayment || 0
  if (debt.type === 'credit_card') {
    return Math.max(cardMinimumPayment(owed - interest, interest, debt.province), entered)
  }
  return debt.type === 'line_of_credit' ? Math.max(interest, entered) : entered
}

export function minimumPaymentDue(debt: DebtEntry): number {
  if (debt.balance <= 0) return 0
  const interest = debt.balance * debt.monthlyRate
  const owed = debt.balance + interest
  return Math.min(monthMinimumPayment(debt, owed, interest), owed)
}

/** What a form suggests while it has no minimum: whole dollars, or null where no rule gives one. */
export function suggestedMinimumPayment(
  balanceText: string,
  annualRateText: string,
  type: DebtType,
  province?: string,
): number | null {
  if (type !== 'credit_card' && type !== 'line_of_credit') return null
  const balance = Number.parseFloat(balanceText)
  const annualPercent = Number.parseFloat(annualRateText)
  if (!(balance > 0) || !(annualPercent >= 0)) return null
  const monthlyRate = annualPercent / 100 / 12
  return Math.round(
    minimumPaymentDue({ id: 0, name: '', balance, monthlyRate, minPayment: 0, type, province }),
  )
}

/** A stored minimum of 0 for a card or line of credit means that only the rule applies, so the field is shown empty. */
export const blankZeroMinimums = <T extends { type?: string; minPayment?: unknown }>(
  rows: readonly T[],
): T[] =>
  rows.map((row) => {
    const { type, minPayment } = row
    const byRule = type === 'credit_card' || type === 'line_of_credit'
    const isZero = typeof minPayment === 'string' && minPayment.trim() !== '' && Number(minPayment) === 0
    return byRule && isZero ? { ...row, minPayment: '' } : row
  })
