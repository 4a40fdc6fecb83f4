import * as defaults from '../../data/calculatorDefaults'
import { DEFAULT_INFLATION_PCT } from '../../engines/inflation'
import { clamp } from '../../lib/clamp'
import { parseNumberOr } from '../../lib/parseNumberOr'
import type { SharedProfile } from '../../state/sharedProfile/fields'
import type { ToolRecord } from '../../state/toolStorage/toolStorage'
import { choice, entry, type FormValues, yesNo } from '../kit/form/fields'
import type { Unit } from '../kit/form/unitValue'
import type { RentBuyScenarioId, RentVsBuyInput } from './calculation'

const UNITS: readonly Unit[] = ['amt', 'pct']
export const SCENARIOS: readonly RentBuyScenarioId[] = ['A', 'B', 'C']

export const MIN_YEARS = 5
export const MAX_YEARS = 50

/** An amount with a `Mode` field is in dollars or in percent of the home's price. */
export const RENTBUY_FORM = {
  scenario: choice(SCENARIOS, 'A'),
  homePrice: entry(),
  downAmt: entry(),
  downMode: choice(UNITS, 'amt'),
  mortgageRate: entry(String(defaults.DEFAULT_MORTGAGE_RATE_PCT)),
  /** Years of the mortgage, and of the whole comparison. */
  amortization: entry(String(defaults.DEFAULT_AMORTIZATION_YEARS)),
  /** Dollars or percent, a year. */
  propTax: entry(String(defaults.DEFAULT_PROPERTY_TAX_PCT)),
  propTaxMode: choice(UNITS, 'pct'),
  maintenance: entry(String(defaults.DEFAULT_MAINTENANCE_PCT)),
  maintMode: choice(UNITS, 'pct'),
  insuranceHome: entry(String(12 * defaults.DEFAULT_HOME_INSURANCE_MONTHLY)),
  /** Dollars a month. */
  utilitiesHome: entry('300'),
  hoaFees: entry(),
  /** Paid once. */
  txnFees: entry(String(defaults.DEFAULT_CLOSING_COST_PCT)),
  txnMode: choice(UNITS, 'pct'),
  appraisal: entry(String(defaults.DEFAULT_APPRAISAL_FEE)),
  inspection: entry(String(defaults.DEFAULT_INSPECTION_FEE)),
  /** Blank for the estimate by province. */
  lttManual: entry(),
  monthlyRent: entry(),
  rentIncrease: entry('3'),
  /** Dollars a year. */
  insuranceApt: entry('600'),
  utilitiesApt: entry('150'),
  appreciation: entry('3'),
  investReturn: entry(String(defaults.DEFAULT_RETURN_PCT)),
  inflation: entry(String(DEFAULT_INFLATION_PCT)),
  province: entry(),
  rentalIncome: entry(),
  /** Percent of the home. */
  ownerOccupiedPct: entry('0'),
  rentalSelfContainedOrCCA: yesNo(true),
  investInTFSA: yesNo(false),
  sellingCostPct: entry(String(defaults.DEFAULT_SELLING_COST_PCT)),
  includeSellingCosts: yesNo(true),
}

export type RentBuyValues = FormValues<typeof RENTBUY_FORM>

type Person = Pick<SharedProfile, 'annualIncome' | 'province' | 'sharedReturnRate' | 'sharedInflationRate'>

/** Defaults from the person's profile. */
export const defaultsFrom = ({ province, sharedReturnRate, sharedInflationRate }: Person) => ({
  province,
  ...(sharedReturnRate && { investReturn: sharedReturnRate }),
  ...(sharedInflationRate && { inflation: sharedInflationRate }),
})

/** Older records say with a field of its own that the person has a home. */
export const migrateRentBuy = (record: ToolRecord): ToolRecord =>
  record.ownerNoMortgage === 'true' ? { ...record, scenario: 'C' } : record

/** Far above what the fields allow. It only keeps the results finite while a very long text is typed. */
const MOST = 1e12
const amount = (text: string, blank = 0) => clamp(parseNumberOr(text, blank), 0, MOST)
const growth = (text: string, blank: number) => clamp(parseNumberOr(text, blank), -100, 999) / 100

/** A number of years, rounded while it is still being typed. */
export const horizonOf = (text: string) =>
  clamp(Math.round(parseNumberOr(text, 0) || defaults.DEFAULT_AMORTIZATION_YEARS), MIN_YEARS, MAX_YEARS)

/** The profile's income, or the one that was typed for the rent's tax while the profile has none. */
export const incomeForTaxes = ({ annualIncome }: Person, typed: string) =>
  amount(annualIncome) || amount(typed)

export const rentedPercent = (ownerOccupiedPct: string) =>
  100 - clamp(parseNumberOr(ownerOccupiedPct, 0), 0, 100)

/** Converts the form for the calculation. */
export function rentBuyInput(values: RentBuyValues, person: Person, typedIncome: string): RentVsBuyInput {
  const homePrice = amount(values.homePrice)
  const yearlyRate = (text: string, unit: Unit) =>
    unit === 'amt' ? amount(text) / Math.max(homePrice, 1) : amount(text, 1) / 100
  return {
    scenario: values.scenario,
    years: horizonOf(values.amortization),
    homePrice,
    downPayment:
      values.downMode === 'pct' ? (homePrice * amount(values.downAmt)) / 100 : amount(values.downAmt),
    mortgageRatePercent: amount(values.mortgageRate, 5),
    propertyTaxRate: yearlyRate(values.propTax, values.propTaxMode),
    maintenanceRate: yearlyRate(values.maintenance, values.maintMode),
    insuranceHome: amount(values.insuranceHome),
    utilitiesHome: amount(values.utilitiesHome),
    hoaFees: amount(values.hoaFees),
    txnCost:
      values.txnMode === 'amt' ? amount(values.txnFees) : (homePrice * amount(values.txnFees, 1.5)) / 100,
    appraisal: amount(values.appraisal),
    inspection: amount(values.inspection),
    lttManual: values.lttManual.trim() === '' ? null : amount(values.lttManual),
    monthlyRent: amount(values.monthlyRent),
    insuranceApt: amount(values.insuranceApt),
    utilitiesApt: amount(values.utilitiesApt),
    appreciation: growth(values.appreciation, 3),
    rentIncrease: growth(values.rentIncrease, 3),
    inflation: growth(values.inflation, DEFAULT_INFLATION_PCT),
    investReturn: growth(values.investReturn, defaults.DEFAULT_RETURN_PCT),
    investInTFSA: values.investInTFSA,
    sellingRate: values.includeSellingCosts ? amount(values.sellingCostPct) / 100 : 0,
    income: incomeForTaxes(person, typedIncome),
    province: values.province || person.province,
    rentalIncome: amount(values.rentalIncome),
    rentedShare: values.scenario === 'B' ? rentedPercent(values.ownerOccupiedPct) / 100 : 0,
    rentalSelfContainedOrCCA: values.rentalSelfContainedOrCCA,
  }
}
