import { CANADA_EMPLOYMENT_AMOUNT, FEDERAL_LOWEST_RATE } from '../data/taxYear/federal'
import * as rules from '../data/taxYear/payroll'
import { PROVINCES, QC_WORKER_DEDUCTION_MAX, QC_WORKER_DEDUCTION_RATE } from '../data/taxYear/provinces'
import { computeIncomeTax, marginalTaxRate, type TaxProfile } from './incomeTax'
import { ontarioHealthPremium, type TaxOptions } from './incomeTaxRules'

/** Pay periods a year. */
export const PAY_FREQUENCIES = {
  annual: 1,
  monthly: 12,
  semimonthly: 24,
  biweekly: 26,
  weekly: 52,
  /** A year with 53 pay days. */
  weekly53: 53,
} as const

export type PayFrequency = keyof typeof PAY_FREQUENCIES

export interface ExtraDeduction {
  label: string
  /** Deducted from taxable income at each payment, as union dues are. */
  annual: number
  /** Taken off taxable income at source, as union dues are. */
  sourceDeductible?: boolean
}

/** Deductions and contributions beside the salary itself. Dollars a year. */
export interface PayrollExtras {
  /** The employee's part of a registered pension plan. */
  rpaEmployee?: number
  rrspEmployee?: number
  /** The RRSP contribution as a share of the salary, used instead of the amount. */
  rrspShareOfGross?: number
  extraDeductions?: readonly ExtraDeduction[]
  employerRrspMatch?: number
  /** The employer's part of a deferred profit-sharing plan. */
  rpdbEmployer?: number
  taxOptions?: { fed?: TaxOptions; prov?: TaxOptions }
}

/** Dollars for each pay period, unless the name says annual; rates in percent. */
export interface PayrollResult {
  grossAnnual: number
  grossPeriod: number
  /** After the Quebec abatement. */
  fedTax: number
  provTax: number
  /** CPP, or QPP in Quebec; `cpp2` is its second tier. */
  cpp: number
  cpp2: number
  ei: number
  qpip: number
  provHealthPremium: number
  /** Already taken off `fedTax`. */
  qcAbatement: number
  rpaEmployee: number
  rrspEmployee: number
  extraDeductions: { label: string; amount: number }[]
  /** Taxes, contributions and premiums. */
  totalStatutory: number
  /** Pension plan, RRSP and the extra deductions. */
  totalExtra: number
  totalDeductions: number
  totalDeductionsAnnual: number
  netPay: number
  netAnnual: number
  effectiveRate: number
  marginalRate: number
  employerRrspMatch: number
  rpdbEmployer: number
  /** Dollars a year. */
  rrspTaxRefundEstimate: number
}

const nothingEarned = (): PayrollResult => ({
  grossAnnual: 0,
  grossPeriod: 0,
  fedTax: 0,
  provTax: 0,
  cpp: 0,
  cpp2: 0,
  ei: 0,
  qpip: 0,
  provHealthPremium: 0,
  qcAbatement: 0,
  rpaEmployee: 0,
  rrspEmployee: 0,
  extraDeductions: [],
  totalStatutory: 0,
  totalExtra: 0,
  totalDeductions: 0,
  totalDeductionsAnnual: 0,
  netPay: 0,
  netAnnual: 0,
  effectiveRate: 0,
  marginalRate: 0,
  employerRrspMatch: 0,
  rpdbEmployer: 0,
  rrspTaxRefundEstimate: 0,
})

const PENSION_RULES = {
  cpp: {
    rate: rules.CPP_RATE,
    exemption: rules.CPP_BASIC_EXEMPTION,
    firstCeiling: rules.CPP_MAX_PENSIONABLE_EARNINGS,
    secondRate: rules.CPP2_RATE,
    secondCeiling: rules.CPP2_MAX_PENSIONABLE_EARNINGS,
  },
  qpp: {
    rate: rules.QPP_RATE,
    exemption: rules.QPP_BASIC_EXEMPTION,
    firstCeiling: rules.QPP_MAX_PENSIONABLE_EARNINGS,
    secondRate: rules.QPP2_RATE,
    secondCeiling: rules.QPP2_MAX_PENSIONABLE_EARNINGS,
  },
}

/** A year's contributions and premiums, and how tax treats them. */
function contributionsOn(gross: number, province: string) {
  const inQuebec = province === 'QC'
  const pension = PENSION_RULES[inQuebec ? 'qpp' : 'cpp']
  const cpp = Math.max(0, Math.min(gross, pension.firstCeiling) - pension.exemption) * pension.rate
  const cpp2 = Math.max(0, Math.min(gross, pension.secondCeiling) - pension.firstCeiling) * pension.secondRate
  const ei = Math.min(gross, rules.EI_MAX_INSURABLE_EARNINGS) * (inQuebec ? rules.EI_RATE_QC : rules.EI_RATE)
  const qpip = inQuebec ? Math.min(gross, rules.QPIP_MAX_INSURABLE_EARNINGS) * rules.QPIP_RATE : 0
  const enhancedShare = rules.CPP_ENHANCEMENT_RATE / pension.rate
  return {
    cpp,
    cpp2,
    ei,
    qpip,
    /** The part for the enhancement is deducted from taxable income. For the rest there is a credit. */
    deductible: cpp * enhancedShare + cpp2,
    credited: cpp * (1 - enhancedShare),
  }
}

/**
 * The tax rules multiply these amounts by the indexation. Contributions aren't indexed, so they are divided by it
 * first.
 */
function withPayrollAmounts(options: TaxOptions = {}, incomeDeduction: number, credit: number): TaxOptions {
  const multiplier = options.bracketMultiplier || 1
  return {
    ...options,
    incomeDeduction: (options.incomeDeduction ?? 0) + incomeDeduction / multiplier,
    additionalCredit: (options.additionalCredit ?? 0) + credit / multiplier,
  }
}

/** The pay stub of a salary. */
export function calculatePayroll(
  grossAnnual: number,
  province: string,
  frequency: PayFrequency,
  extras: PayrollExtras = {},
): PayrollResult {
  if (!Number.isFinite(grossAnnual) || grossAnnual <= 0) return nothingEarned()
  const {
    rpaEmployee = 0,
    employerRrspMatch = 0,
    rpdbEmployer = 0,
    extraDeductions = [],
    taxOptions = {},
  } = extras
  const periods = PAY_FREQUENCIES[frequency]
  const rrspEmployee =
    extras.rrspShareOfGross === undefined ? (extras.rrspEmployee ?? 0) : grossAnnual * extras.rrspShareOfGross
  const { cpp, cpp2, ei, qpip, deductible, credited } = contributionsOn(grossAnnual, province)

  const workerDeduction =
    province === 'QC' ? Math.min(grossAnnual * QC_WORKER_DEDUCTION_RATE, QC_WORKER_DEDUCTION_MAX) : 0
  const employmentAmount = Math.min(grossAnnual, CANADA_EMPLOYMENT_AMOUNT)
  const federalCreditBase = credited + ei + qpip + employmentAmount
  // Quebec's own credits are in its basic amount already; Yukon alone follows the federal employment amount.
  const provincialCreditBase =
    province === 'QC' ? 0 : credited + ei + (province === 'YT' ? employmentAmount : 0)
  const provincialCreditRate = PROVINCES.find(({ code }) => code === province)?.brackets[0]?.rate ?? 0

  const atSource = extraDeductions.reduce(
    (sum, extra) => sum + (extra.sourceDeductible ? extra.annual : 0),
    0,
  )
  const taxableIncome = Math.max(0, grossAnnual - rpaEmployee - rrspEmployee - atSource)
  const profile: TaxProfile = {
    income: taxableIncome,
    province,
    options: {
      federal: withPayrollAmounts(taxOptions.fed, deductible, federalCreditBase * FEDERAL_LOWEST_RATE),
      provincial: withPayrollAmounts(
        taxOptions.prov,
        deductible + workerDeduction,
        provincialCreditBase * provincialCreditRate,
      ),
    },
  }
  const tax = computeIncomeTax(profile)
  const healthPremium = ontarioHealthPremium(taxableIncome - deductible, province)
  const statutory = tax.federal + tax.provincial + cpp + cpp2 + ei + qpip + healthPremium
  const extra = rpaEmployee + rrspEmployee + extraDeductions.reduce((sum, { annual }) => sum + annual, 0)
  const total = statutory + extra
  // For the salary before the RRSP contribution: that is the rate at which the contribution is refunded.
  const marginalRate = marginalTaxRate({ ...profile, income: grossAnnual })

  return {
    grossAnnual,
    grossPeriod: grossAnnual / periods,
    fedTax: tax.federal / periods,
    provTax: tax.provincial / periods,
    cpp: cpp / periods,
    cpp2: cpp2 / periods,
    ei: ei / periods,
    qpip: qpip / periods,
    provHealthPremium: healthPremium / periods,
    qcAbatement: tax.abatement / periods,
    rpaEmployee: rpaEmployee / periods,
    rrspEmployee: rrspEmployee / periods,
    extraDeductions: extraDeductions
      .filter(({ annual }) => annual > 0)
      .map(({ label, annual }) => ({ label, amount: annual / periods })),
    totalStatutory: statutory / periods,
    totalExtra: extra / periods,
    totalDeductions: total / periods,
    totalDeductionsAnnual: total,
    netPay: (grossAnnual - total) / periods,
    netAnnual: grossAnnual - total,
    effectiveRate: (total / grossAnnual) * 100,
    marginalRate,
    employerRrspMatch: employerRrspMatch / periods,
    rpdbEmployer: rpdbEmployer / periods,
    rrspTaxRefundEstimate: (rrspEmployee * marginalRate) / 100,
  }
}

const SEARCH_PASSES = 60
/**
 * Enough to find a pay of one cent under deductions of billions. Beyond that, the deductions grow as fast as the
 * salary.
 */
const MAX_DOUBLINGS = 40

/** The salary that gives a wanted net pay after all deductions; 0 when none does. */
export function grossFromNetPay(
  wantedNetPay: number,
  frequency: PayFrequency,
  province: string,
  extras: PayrollExtras = {},
): number {
  const target = wantedNetPay * PAY_FREQUENCIES[frequency]
  if (!Number.isFinite(target) || target <= 0) return 0
  const netOf = (gross: number) => calculatePayroll(gross, province, frequency, extras).netAnnual
  let low = target * 0.5
  let high = target * 2.5
  // With large fixed deductions, the salary can be many times the net pay.
  for (let doublings = 0; netOf(high) < target; doublings++) {
    if (doublings === MAX_DOUBLINGS) return 0
    high *= 2
  }
  for (let pass = 0; pass < SEARCH_PASSES; pass++) {
    const middle = (low + high) / 2
    if (netOf(middle) < target) low = middle
    else high = middle
  }
  return (low + high) / 2
}
