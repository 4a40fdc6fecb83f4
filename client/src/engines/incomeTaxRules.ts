// Federal and provincial tax, each by itself. `incomeTax.ts` puts them together for a person.
import {
  FEDERAL_BPA_MAX,
  FEDERAL_BPA_MIN,
  FEDERAL_BRACKETS,
  FEDERAL_DEPENDANT_AMOUNT_MAX,
  FEDERAL_DEPENDANT_AMOUNT_MIN,
  FEDERAL_LOWEST_RATE,
  FEDERAL_SPOUSAL_AMOUNT_MAX,
  FEDERAL_SPOUSAL_AMOUNT_MIN,
} from '../data/taxYear/federal'
import { ONTARIO_HEALTH_PREMIUM_STEPS, PROVINCES, type ProvinceRules } from '../data/taxYear/provinces'
import { taxOnBrackets } from './brackets'

export interface TaxOptions {
  /** Indexation to a later year. It multiplies every amount and threshold, also those given here, but no rate. */
  bracketMultiplier?: number
  /** Taken off the income before anything else. */
  incomeDeduction?: number
  /** In place of the basic personal amount; 0 for a second job. */
  bpaOverride?: number
  /** Federal only. */
  incomeTestedCredit?: 'spousal' | 'eligible_dependant'
  /** A credit in dollars of tax, in addition to the usual ones. */
  additionalCredit?: number
  /** Ontario's reduction only. */
  dependants?: number
}

// One object for every call without options, since a simulation makes hundreds of thousands of calls.
const NO_OPTIONS: TaxOptions = {}

const PHASE_BRACKET = FEDERAL_BRACKETS[3]
const PHASE_START = PHASE_BRACKET?.min ?? 0
const PHASE_END = PHASE_BRACKET?.max ?? 0

/** Falls from the larger amount to the smaller one over the fourth federal bracket. */
export function phasedAmountForIncome(
  larger: number,
  smaller: number,
  income: number,
  multiplier = 1,
): number {
  const start = PHASE_START * multiplier
  const end = PHASE_END * multiplier
  if (income <= start) return larger * multiplier
  if (income >= end) return smaller * multiplier
  return larger * multiplier - ((income - start) * (larger - smaller) * multiplier) / (end - start)
}

export const federalBpaForIncome = (income: number, multiplier = 1) =>
  phasedAmountForIncome(FEDERAL_BPA_MAX, FEDERAL_BPA_MIN, income, multiplier)

export const spousalAmountForIncome = (income: number, multiplier = 1) =>
  phasedAmountForIncome(FEDERAL_SPOUSAL_AMOUNT_MAX, FEDERAL_SPOUSAL_AMOUNT_MIN, income, multiplier)

export const eligibleDependantAmountForIncome = (income: number, multiplier = 1) =>
  phasedAmountForIncome(FEDERAL_DEPENDANT_AMOUNT_MAX, FEDERAL_DEPENDANT_AMOUNT_MIN, income, multiplier)

/** Federal tax before the Quebec abatement. */
export function computeFedTax(
  income: number,
  options: TaxOptions = NO_OPTIONS,
  multiplier = options.bracketMultiplier || 1,
): number {
  const taxable = Math.max(0, income - (options.incomeDeduction ?? 0) * multiplier)
  const { bpaOverride, incomeTestedCredit } = options
  let creditAmount =
    bpaOverride === undefined ? federalBpaForIncome(taxable, multiplier) : bpaOverride * multiplier
  if (incomeTestedCredit === 'spousal') creditAmount += spousalAmountForIncome(taxable, multiplier)
  else if (incomeTestedCredit) creditAmount += eligibleDependantAmountForIncome(taxable, multiplier)
  const tax =
    taxOnBrackets(taxable, FEDERAL_BRACKETS, multiplier) -
    creditAmount * FEDERAL_LOWEST_RATE -
    (options.additionalCredit ?? 0) * multiplier
  return Math.max(0, tax)
}

const byCode = new Map<unknown, ProvinceRules>(PROVINCES.map((province) => [province.code, province]))

/** A missing code counts as an empty one. */
const inCapitals = (code: string) =>
  String(code ?? '')
    .trim()
    .toUpperCase()

/** The province of a code in any letter case. The error for a wrong code names the `caller`. */
export function provinceByCode(code: string, caller: string): ProvinceRules {
  const province = byCode.get(code) ?? byCode.get(inCapitals(code))
  if (province) return province
  const codes = PROVINCES.map((known) => known.code).join(', ')
  throw new Error(`${caller}: unknown province code ${JSON.stringify(code)}. Expected one of: ${codes}.`)
}

export function provincialBpaForIncome(
  { bpa, bpaRule }: ProvinceRules,
  income: number,
  multiplier = 1,
): number {
  const whole = bpa * multiplier
  if (!bpaRule) return whole
  const start = bpaRule.phaseOutStart * multiplier
  const end = bpaRule.phaseOutEnd * multiplier
  const floor = bpaRule.floor * multiplier
  if (income <= start) return whole
  if (income >= end) return floor
  return whole - ((income - start) * (whole - floor)) / (end - start)
}

function basicTaxIn(
  province: ProvinceRules,
  income: number,
  options: TaxOptions,
  multiplier: number,
): number {
  const taxable = Math.max(0, income - (options.incomeDeduction ?? 0) * multiplier)
  const { bpaOverride } = options
  const bpa =
    bpaOverride === undefined
      ? provincialBpaForIncome(province, taxable, multiplier)
      : bpaOverride * multiplier
  return (
    taxOnBrackets(taxable, province.brackets, multiplier) -
    bpa * (province.brackets[0]?.rate ?? 0) -
    (options.additionalCredit ?? 0) * multiplier
  )
}

/** Provincial tax after credits, before surtax and reduction. It can be negative. */
export const provBasicTax = (income: number, code: string, options: TaxOptions = NO_OPTIONS) =>
  basicTaxIn(provinceByCode(code, 'provBasicTax'), income, options, options.bracketMultiplier || 1)

export function provincialSurtax(basicTax: number, { postTax }: ProvinceRules, multiplier = 1): number {
  if (!postTax?.surtax || basicTax <= 0) return 0
  let surtax = 0
  for (const { threshold, rate } of postTax.surtax)
    surtax += Math.max(0, basicTax - threshold * multiplier) * rate
  return surtax
}

/** `income` is the income before deductions, `tax` the tax with its surtax. */
export function provincialTaxReduction(
  tax: number,
  income: number,
  { postTax }: ProvinceRules,
  multiplier = 1,
  dependants = 0,
): number {
  const reduction = postTax?.reduction
  if (!reduction || tax <= 0) return 0
  const allowance =
    reduction.kind === 'tax-tested'
      ? 2 * multiplier * (reduction.base + reduction.perDependant * Math.max(0, dependants)) - tax
      : reduction.base * multiplier -
        Math.max(0, income - reduction.phaseOutStart * multiplier) * reduction.phaseOutRate
  return Math.max(0, Math.min(tax, allowance))
}

export function computeProvTax(
  income: number,
  code: string,
  options: TaxOptions = NO_OPTIONS,
  multiplier = options.bracketMultiplier || 1,
): number {
  const province = provinceByCode(code, 'computeProvTax')
  const basic = basicTaxIn(province, income, options, multiplier)
  const tax = basic + provincialSurtax(basic, province, multiplier)
  return Math.max(0, tax - provincialTaxReduction(tax, income, province, multiplier, options.dependants))
}

export function ontarioHealthPremium(taxableIncome: number, code: string): number {
  if (inCapitals(code) !== 'ON' || !(taxableIncome > 0)) return 0
  let from = 0
  let capBefore = 0
  for (const { upTo, cap, rate } of ONTARIO_HEALTH_PREMIUM_STEPS) {
    if (upTo >= taxableIncome) return Math.min(cap, capBefore + (taxableIncome - from) * rate)
    from = upTo
    capBefore = cap
  }
  return capBefore
}
