import * as defaults from '../../data/calculatorDefaults'
import { HBP_REPAYMENT_YEARS } from '../../data/taxYear/registeredAccounts'
import { parseAmount } from '../../lib/parseAmount'
import { parseNumberOr } from '../../lib/parseNumberOr'
import type { ToolRecord } from '../../state/toolStorage/toolStorage'
import { choice, entry, type FormValues, yesNo } from '../kit/form/fields'
import { parseFieldNumber, type Unit, unitValuePair } from '../kit/form/unitValue'
import type { MortgageInput } from './calculation'
import { computeDownPaymentSources } from './sources'

const UNITS: readonly Unit[] = ['amt', 'pct']

/** An amount with a `Mode` field is in dollars or in percent of the home's price. */
export const MORTGAGE_FORM = {
  homePrice: entry(),
  downPayment: entry(),
  downMode: choice(UNITS, 'amt'),
  rate: entry(String(defaults.DEFAULT_MORTGAGE_RATE_PCT)),
  amortization: entry(String(defaults.DEFAULT_AMORTIZATION_YEARS)),
  frequency: choice(['monthly', 'biweekly', 'weekly'], 'monthly'),
  extraPayment: entry(),
  extraFrequency: choice(['monthly', 'biweekly', 'weekly', 'annual'], 'monthly'),
  closingVal: entry(String(defaults.DEFAULT_CLOSING_COST_PCT)),
  closingMode: choice(UNITS, 'pct'),
  /** A year. */
  propTaxVal: entry(String(defaults.DEFAULT_PROPERTY_TAX_PCT)),
  propTaxMode: choice(UNITS, 'pct'),
  maintVal: entry(String(defaults.DEFAULT_MAINTENANCE_PCT)),
  maintMode: choice(UNITS, 'pct'),
  /** Dollars a month. */
  insurance: entry(String(defaults.DEFAULT_HOME_INSURANCE_MONTHLY)),
  electricity: entry(String(defaults.DEFAULT_ELECTRICITY_MONTHLY)),
  condoFees: entry(),
  /** Dollars, once. */
  appraisal: entry(String(defaults.DEFAULT_APPRAISAL_FEE)),
  inspection: entry(String(defaults.DEFAULT_INSPECTION_FEE)),
  otherOneTime: entry(),
  province: entry(),
  /** The land transfer tax as the city bills it; blank for the estimate. */
  lttManual: entry(),
  /** Dollars a month. */
  rentalIncome: entry(),
  /** True if the sources below make up the down payment. The amount that was typed above is kept meanwhile. */
  usePlanner: yesNo(false),
  plFhsa: entry(),
  plHbp: entry(),
  plHbpYears: entry(String(HBP_REPAYMENT_YEARS)),
  plFamilyLoan: entry(),
  plFamilyYears: entry('5'),
  plFamilyRate: entry(),
  plTfsaCash: entry(),
  plGift: entry(),
  plOther: entry(),
  plFirstTime: yesNo(false),
}

export type MortgageValues = FormValues<typeof MORTGAGE_FORM>

/** Older records have one unit for all three costs. */
export function migrateMortgage(record: ToolRecord): ToolRecord {
  const unit: Unit = record.costMode === 'abs' ? 'amt' : 'pct'
  const units = (['closing', 'propTax', 'maint'] as const)
    .filter((cost) => record[`${cost}Val`] !== undefined && record[`${cost}Mode`] === undefined)
    .map((cost) => [`${cost}Mode`, unit])
  return { ...record, ...Object.fromEntries(units) }
}

export const sourcesIn = (values: MortgageValues) =>
  computeDownPaymentSources({
    fhsa: parseAmount(values.plFhsa),
    hbp: parseAmount(values.plHbp),
    hbpYears: parseAmount(values.plHbpYears),
    familyLoan: parseAmount(values.plFamilyLoan),
    familyYears: parseAmount(values.plFamilyYears),
    familyRatePercent: parseAmount(values.plFamilyRate),
    tfsaCash: parseAmount(values.plTfsaCash),
    gift: parseAmount(values.plGift),
    other: parseAmount(values.plOther),
  })

/** Converts the form for the calculation. */
export function mortgageInput(values: MortgageValues): MortgageInput {
  const number = (text: string) => parseNumberOr(text, 0)
  const base = parseFieldNumber(values.homePrice)
  const resolved = (v: string, u: Unit) => unitValuePair({ v, u, show: u }, base).amt ?? 0
  return {
    price: number(values.homePrice),
    downPayment: values.usePlanner
      ? Math.round(sourcesIn(values).total)
      : resolved(values.downPayment, values.downMode),
    ratePercent: number(values.rate),
    years: number(values.amortization),
    frequency: values.frequency,
    extraPayment: number(values.extraPayment),
    extraFrequency: values.extraFrequency,
    province: values.province,
    landTransferTax: values.lttManual.trim() === '' ? null : number(values.lttManual),
    closing: resolved(values.closingVal, values.closingMode),
    appraisal: number(values.appraisal),
    inspection: number(values.inspection),
    otherOneTime: number(values.otherOneTime),
    propertyTax: resolved(values.propTaxVal, values.propTaxMode),
    maintenance: resolved(values.maintVal, values.maintMode),
    insurance: number(values.insurance),
    electricity: number(values.electricity),
    condoFees: number(values.condoFees),
    rentalIncome: number(values.rentalIncome),
  }
}
