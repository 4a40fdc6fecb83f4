import {
  calculatePayroll,
  type ExtraDeduction,
  grossFromNetPay,
  PAY_FREQUENCIES,
  type PayrollExtras,
  type PayrollResult,
} from '../../engines/payroll'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { type PayrollSituation, type PayrollValues, periodsOf } from './form'

/** The names of deductions that the person can't name. */
export interface DeductionNames {
  groupInsurance: string
  unionDues: string
  other: string
}

export interface PayrollInput {
  values: PayrollValues
  names: DeductionNames
}

export interface PayEstimate {
  result: PayrollResult
  /** Everything besides the salary's amount, such as deductions. */
  extras: PayrollExtras
  employer: { perPeriod: number; annual: number }
}

const amount = (text: string) => parseNumberOr(text, 0)

export const hourlyIncome = (values: PayrollValues) =>
  (amount(values.hourlyRate) * amount(values.hoursPerWeek) + amount(values.tipsPerWeek)) *
  amount(values.weeksPerYear)

/** Hourly wages exist only on the advanced tab. */
export const isHourly = ({ tab, workMode }: PayrollValues) => tab === 'advanced' && workMode === 'hourly'

/** Dollars a year, as entered. */
export const enteredIncome = (values: PayrollValues) =>
  isHourly(values) ? hourlyIncome(values) : amount(values.grossInput)

/** True if the salary has to be found for a wanted net pay. If that is empty, the salary that was entered counts. */
export const isNetWanted = (values: PayrollValues) =>
  values.inputMode === 'net' && !isHourly(values) && amount(values.netInput) > 0

/** The pay that percentages refer to, for the period that was chosen for the retirement amounts. */
export function percentBase(values: PayrollValues): number | null {
  const income = enteredIncome(values)
  return income > 0 ? income / periodsOf(values.retirementInputMode, values.frequency) : null
}

const SITUATION_OPTIONS: Record<PayrollSituation, PayrollExtras['taxOptions']> = {
  single: undefined,
  single_dependent: { fed: { incomeTestedCredit: 'eligible_dependant' } },
  married_dependent: { fed: { incomeTestedCredit: 'spousal' } },
  married_nondependent: undefined,
  second_job: { fed: { bpaOverride: 0 }, prov: { bpaOverride: 0 } },
}

function extraDeductions({ values, names }: PayrollInput): ExtraDeduction[] {
  const periods = periodsOf(values.deductionsInputMode, values.frequency)
  return [
    { label: names.groupInsurance, annual: amount(values.groupInsurance) * periods },
    { label: names.unionDues, annual: amount(values.unionDues) * periods, sourceDeductible: true },
    ...values.customDeductions.map(({ label, annualAmount }) => ({
      label: label || names.other,
      annual: amount(annualAmount) * periods,
    })),
  ].filter(({ annual }) => annual > 0)
}

/** In dollars a year. On the simple tab, the advanced fields are ignored. */
export function payrollExtras(input: PayrollInput): PayrollExtras {
  const { values } = input
  if (values.tab === 'simple') return {}
  const periods = periodsOf(values.retirementInputMode, values.frequency)
  const isRrspShare = values.rrspEmployeeMode === 'pct'
  return {
    rpaEmployee: amount(values.rpaEmployee) * periods,
    rrspEmployee: isRrspShare ? 0 : amount(values.rrspEmployee) * periods,
    rrspShareOfGross: isRrspShare ? amount(values.rrspEmployee) / 100 : undefined,
    extraDeductions: extraDeductions(input),
    employerRrspMatch:
      values.rrspEmployerMatchMode === 'pct'
        ? (enteredIncome(values) * amount(values.rrspEmployerMatch)) / 100
        : amount(values.rrspEmployerMatch) * periods,
    rpdbEmployer: amount(values.rpdbEmployer) * periods,
    taxOptions: SITUATION_OPTIONS[values.situation],
  }
}

/** The pay for a form. Null without an income, or if no salary leads to the wanted net pay. */
export function estimatePay(input: PayrollInput): PayEstimate | null {
  const { values } = input
  const { frequency, selectedProvince } = values
  const extras = payrollExtras(input)
  const gross = isNetWanted(values)
    ? grossFromNetPay(amount(values.netInput), frequency, selectedProvince, extras)
    : enteredIncome(values)
  if (!(gross > 0)) return null
  const pensionPlan =
    values.tab === 'simple'
      ? 0
      : amount(values.rpaEmployer) * periodsOf(values.retirementInputMode, frequency)
  const employer = (extras.employerRrspMatch ?? 0) + (extras.rpdbEmployer ?? 0) + pensionPlan
  return {
    result: calculatePayroll(gross, selectedProvince, frequency, extras),
    extras,
    employer: { perPeriod: employer / PAY_FREQUENCIES[frequency], annual: employer },
  }
}
