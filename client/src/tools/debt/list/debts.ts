import { DEFAULT_CARD_RATE_PCT, DEFAULT_LOAN_RATE_PCT } from '../../../data/calculatorDefaults'
import { blankZeroMinimums, type DebtEntry, minimumPaymentDue } from '../../../engines/debts/minimumPayments'
import type { Language } from '../../../lib/language'
import { parseNumberOr } from '../../../lib/parseNumberOr'
import { choice, entry, type FormField, type Row, rows } from '../../kit/form/fields'
import { TEXTS } from './texts'

const MISSABLE = ['balance', 'rate'] as const

/**
 * The figures that were missing when a car loan was added from the car calculator; undefined for a debt that was typed.
 */
const missingFigures: FormField<readonly (typeof MISSABLE)[number][] | undefined> = {
  initial: undefined,
  read: (stored) => (Array.isArray(stored) ? MISSABLE.filter((name) => stored.includes(name)) : undefined),
}

/** What is asked about a debt. */
export const DEBT = {
  name: entry(),
  /** Dollars. */
  balance: entry(),
  /** Percent a year. */
  rate: entry(),
  /** Dollars a month. Empty for a card or a line of credit means the minimum that banks ask for. */
  minPayment: entry(),
  type: choice(['loan', 'credit_card', 'line_of_credit'], 'loan'),
  missingFields: missingFigures,
}

export type DebtRow = Row<typeof DEBT>

const debtRows = rows(DEBT)

/** A form's list of debts. Its default depends on the language: see `starterDebts`. */
export const debtList: FormField<readonly DebtRow[]> = {
  ...debtRows,
  read(stored) {
    const list = debtRows.read(stored)
    return list && blankZeroMinimums(list)
  },
}

export function starterDebts(language: Language): readonly DebtRow[] {
  const { creditCard, carLoan } = TEXTS[language]
  const empty = { balance: '', minPayment: '', missingFields: undefined }
  return [
    { ...empty, id: 1, name: creditCard, rate: String(DEFAULT_CARD_RATE_PCT), type: 'credit_card' },
    { ...empty, id: 2, name: carLoan, rate: String(DEFAULT_LOAN_RATE_PCT), type: 'loan' },
  ]
}

/** Translates the names of the debts that the list began with, unless the person has changed them. */
export function withStarterNames(list: readonly DebtRow[], language: Language): readonly DebtRow[] {
  const now = starterDebts(language)
  const before = starterDebts(language === 'en' ? 'fr' : 'en')
  const nameOf = ({ id, name }: DebtRow) => {
    const place = before.findIndex((starter) => starter.id === id && starter.name === name)
    return now[place]?.name ?? name
  }
  return list.map((debt) => ({ ...debt, name: nameOf(debt) }))
}

export const PAYMENT_FREQUENCIES = ['weekly', 'biweekly', 'monthly', 'yearly'] as const
export type PaymentFrequency = (typeof PAYMENT_FREQUENCIES)[number]
export const PERIODS_PER_YEAR: Record<PaymentFrequency, number> = {
  weekly: 52,
  biweekly: 26,
  monthly: 12,
  yearly: 1,
}

/** The names on the screen. A debt without a name gets its number in the list, and equal names are numbered. */
export function debtNames(list: readonly DebtRow[], language: Language): string[] {
  const names = list.map(({ name }, index) => name.trim() || TEXTS[language].debt(index + 1))
  const seen = new Map<string, number>()
  return names.map((name) => {
    if (names.indexOf(name) === names.lastIndexOf(name)) return name
    const count = (seen.get(name) ?? 0) + 1
    seen.set(name, count)
    return `${name} (${count})`
  })
}

/** The rows as the engines need them; an empty figure is 0. */
export function debtEntries(list: readonly DebtRow[], province: string, language: Language): DebtEntry[] {
  const names = debtNames(list, language)
  return list.map(({ id, balance, rate, minPayment, type }, index) => ({
    id,
    name: names[index] ?? '',
    balance: parseNumberOr(balance, 0),
    monthlyRate: parseNumberOr(rate, 0) / 100 / 12,
    minPayment: parseNumberOr(minPayment, 0),
    type,
    province,
  }))
}

/**
 * True if something is owed and something is paid. A loan has no minimum of its own: its payment must have been
 * entered.
 */
export const isBeingPaid = ({ balance, type, minPayment }: DebtEntry) =>
  balance > 0 && (type !== 'loan' || minPayment > 0)

export const hasRate = (debt: DebtRow | undefined) => parseNumberOr(debt?.rate, -1) >= 0

/** A debt that something is owed on, but that can't be counted in full until a figure is entered. */
export interface IncompleteDebt {
  id: DebtRow['id']
  name: string
  lacks: 'rate' | 'payment' | 'rateAndPayment'
}

export function incompleteDebts(list: readonly DebtRow[], language: Language): IncompleteDebt[] {
  const names = debtNames(list, language)
  return list.flatMap((debt, index) => {
    const isOwed = parseNumberOr(debt.balance, 0) > 0
    const lacksPayment = debt.type === 'loan' && !(parseNumberOr(debt.minPayment, 0) > 0)
    if (!isOwed || (hasRate(debt) && !lacksPayment)) return []
    const lacks = !lacksPayment ? 'rate' : hasRate(debt) ? 'payment' : 'rateAndPayment'
    return [{ id: debt.id, name: names[index] ?? '', lacks }]
  })
}

/** Dollars that are due this month. */
export const monthlyMinimum = (debt: DebtEntry) =>
  debt.type === 'loan' ? debt.minPayment : minimumPaymentDue(debt)

export const totalMinimums = (debts: readonly DebtEntry[]) =>
  debts.reduce((sum, debt) => sum + monthlyMinimum(debt), 0)

/**
 * A debt that grows faster than it is paid becomes larger than this in time, and its dollars can't be counted exactly
 * any more.
 */
export const isCountable = (amount: number) => Math.abs(amount) <= Number.MAX_SAFE_INTEGER
