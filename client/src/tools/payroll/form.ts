import { PROVINCES } from '../../data/taxYear/provinces'
import { PAY_FREQUENCIES, type PayFrequency } from '../../engines/payroll'
import { parseNumberOr } from '../../lib/parseNumberOr'
import type { ToolRecord } from '../../state/toolStorage/toolStorage'
import { choice, entry, type FormValues, rows } from '../kit/form/fields'

/** In the order in which the list shows them. */
export const PAY_FREQUENCY_KEYS = Object.keys(PAY_FREQUENCIES) as PayFrequency[]

export const SITUATIONS = [
  'single',
  'single_dependent',
  'married_dependent',
  'married_nondependent',
  'second_job',
] as const
export type PayrollSituation = (typeof SITUATIONS)[number]

/** What an amount is for: one pay, or the year. */
const AMOUNT_PERIODS = ['perPay', 'annual'] as const
export type AmountPeriod = (typeof AMOUNT_PERIODS)[number]
const UNITS = ['amt', 'pct'] as const

export const DEFAULT_HOURS_PER_WEEK = 40
export const DEFAULT_WEEKS_PER_YEAR = 52

/** A deduction of the person's own. Despite the name `annualAmount`, it is for the period in `deductionsInputMode`. */
export const CUSTOM_DEDUCTION = { label: entry(), annualAmount: entry('0') }

export const PAYROLL_FORM = {
  tab: choice(['simple', 'advanced'], 'simple'),
  inputMode: choice(['gross', 'net'], 'gross'),
  /** Dollars a year. */
  grossInput: entry(),
  /** Dollars for each pay. */
  netInput: entry(),
  selectedProvince: choice(
    PROVINCES.map(({ code }) => code),
    'ON',
  ),
  frequency: choice(PAY_FREQUENCY_KEYS, 'biweekly'),
  workMode: choice(['salaried', 'hourly'], 'salaried'),
  hourlyRate: entry(),
  hoursPerWeek: entry(String(DEFAULT_HOURS_PER_WEEK)),
  tipsPerWeek: entry(),
  weeksPerYear: entry(String(DEFAULT_WEEKS_PER_YEAR)),
  situation: choice(SITUATIONS, 'single'),
  retirementInputMode: choice(AMOUNT_PERIODS, 'perPay'),
  deductionsInputMode: choice(AMOUNT_PERIODS, 'perPay'),
  rpaEmployee: entry('0'),
  rpaEmployer: entry('0'),
  rrspEmployee: entry('0'),
  rrspEmployeeMode: choice(UNITS, 'amt'),
  rrspEmployerMatch: entry('0'),
  rrspEmployerMatchMode: choice(UNITS, 'amt'),
  rpdbEmployer: entry('0'),
  groupInsurance: entry('0'),
  unionDues: entry('0'),
  customDeductions: rows(CUSTOM_DEDUCTION, [], 'value'),
}

export type PayrollValues = FormValues<typeof PAYROLL_FORM>

/** How many of such amounts make a year. */
export const periodsOf = (period: AmountPeriod, frequency: PayFrequency) =>
  period === 'perPay' ? PAY_FREQUENCIES[frequency] : 1

/** The same yearly total, spread over another number of periods. */
export function rescalePerPayAmount(text: string, from: number, to: number): string {
  const amount = text.trim() === '' ? Number.NaN : Number(text)
  if (!Number.isFinite(amount) || from <= 0 || to <= 0) return text
  return (Math.round((Math.round(amount * 100) * from) / to) / 100).toFixed(2)
}

/** The hourly wage that leads to the same salary. A wage that the person has entered stays. */
function seededHourlyRate(values: PayrollValues): string {
  const salary = parseNumberOr(values.grossInput, 0)
  if (salary <= 0 || parseNumberOr(values.hourlyRate, 0) !== 0) return values.hourlyRate
  const hours = parseNumberOr(values.hoursPerWeek, 0) || DEFAULT_HOURS_PER_WEEK
  const weeks = parseNumberOr(values.weeksPerYear, 0) || DEFAULT_WEEKS_PER_YEAR
  return String(Math.round((salary / (hours * weeks)) * 100) / 100)
}

const RETIREMENT_AMOUNTS = ['rpaEmployee', 'rpaEmployer', 'rpdbEmployer'] as const
const RETIREMENT_UNIT_AMOUNTS = ['rrspEmployee', 'rrspEmployerMatch'] as const

/**
 * Keeps the yearly total of amounts when their period changes, because of another pay frequency or a switch between pay
 * and year.
 */
export function payrollRules(
  values: PayrollValues,
  before: PayrollValues | null,
): Partial<PayrollValues> | undefined {
  if (!before) return undefined
  const follow: { -readonly [K in keyof PayrollValues]?: PayrollValues[K] } = {}

  const netFrom = PAY_FREQUENCIES[before.frequency]
  const netTo = PAY_FREQUENCIES[values.frequency]
  if (netFrom !== netTo) follow.netInput = rescalePerPayAmount(values.netInput, netFrom, netTo)

  const retirementFrom = periodsOf(before.retirementInputMode, before.frequency)
  const retirementTo = periodsOf(values.retirementInputMode, values.frequency)
  if (retirementFrom !== retirementTo) {
    const inDollars = RETIREMENT_UNIT_AMOUNTS.filter((name) => values[`${name}Mode`] === 'amt')
    for (const name of [...RETIREMENT_AMOUNTS, ...inDollars]) {
      follow[name] = rescalePerPayAmount(values[name], retirementFrom, retirementTo)
    }
  }

  const deductionsFrom = periodsOf(before.deductionsInputMode, before.frequency)
  const deductionsTo = periodsOf(values.deductionsInputMode, values.frequency)
  if (deductionsFrom !== deductionsTo) {
    const rescaled = (text: string) => rescalePerPayAmount(text, deductionsFrom, deductionsTo)
    follow.groupInsurance = rescaled(values.groupInsurance)
    follow.unionDues = rescaled(values.unionDues)
    follow.customDeductions = values.customDeductions.map((row) => ({
      ...row,
      annualAmount: rescaled(row.annualAmount),
    }))
  }

  if (values.workMode === 'hourly' && before.workMode !== 'hourly') {
    follow.hourlyRate = seededHourlyRate(values)
  }
  return follow
}

/** Older records say with a flag whether an RRSP amount is a percentage. */
export function migratePayrollForm(record: ToolRecord): ToolRecord {
  const unit = (amount: string, mode: string, flag: string) =>
    record[amount] !== undefined && record[mode] === undefined && record[flag] !== undefined
      ? { [mode]: record[flag] === true || record[flag] === 'true' ? 'pct' : 'amt' }
      : {}
  return {
    ...record,
    ...unit('rrspEmployee', 'rrspEmployeeMode', 'rrspIsPercent'),
    ...unit('rrspEmployerMatch', 'rrspEmployerMatchMode', 'rrspMatchIsPercent'),
  }
}
