import {
  electricityPriceForProvince,
  gasPriceForProvince,
  QUEBEC_RATE_D_CENTS_PER_KWH,
} from '../../data/reference/energyPrices'
import { salesTaxRate } from '../../data/taxYear/salesTax'
import { netPayFromProfile } from '../../engines/netPay'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { type Unit, unitValuePair } from '../kit/form/unitValue'
import { addOnTotals, chargedAddOns } from './addOns'
import {
  type CarLease,
  type CarLoan,
  computeCarLease,
  computeCarLoan,
  monthlyElectricityCost,
  monthlyFuelCost,
  resaleCurve,
} from './calculation'
import { type CarValues, DEFAULT_RESIDUAL_PCT } from './form'

const numberOf = (text: string) => parseNumberOr(text, 0)

/** The dollars of a field that is typed in dollars, or in percent of the base. */
export const resolveAmountOrPercent = (text: string, unit: Unit, base: number) =>
  unitValuePair({ v: text, u: unit, show: unit }, base).amt ?? 0

/** What a kilowatt-hour costs at home, in cents; undefined where no price is known. */
export const defaultElectricityPrice = (province: string) =>
  province === 'QC' ? QUEBEC_RATE_D_CENTS_PER_KWH : electricityPriceForProvince(province)?.centsPerKwh

/** The monthly cost in dollars that the two energy calculators work out from the distance and the consumption. */
export const calculatedEnergy = (values: CarValues, province: string) => ({
  gas: monthlyFuelCost(
    numberOf(values.kmPerYear),
    numberOf(values.fuelConsumption),
    parseNumberOr(values.gasPrice, gasPriceForProvince(province)?.dollarsPerLitre ?? 0),
  ),
  electric: monthlyElectricityCost(
    numberOf(values.kmPerYear),
    numberOf(values.kwhPer100km),
    parseNumberOr(values.elecPrice, defaultElectricityPrice(province) ?? 0),
  ),
})

/** The form's fields for each energy. */
export const ENERGY_FIELDS = {
  gas: { isOpen: 'gasCalcOpen', amount: 'gasAmount', consumption: 'fuelConsumption' },
  electric: { isOpen: 'elecCalcOpen', amount: 'elecAmount', consumption: 'kwhPer100km' },
} as const

/** The open calculator knows enough. Until then the typed amount stands, in its field and in the total. */
export function isEnergyCalculated(values: CarValues) {
  const { isOpen, consumption } = ENERGY_FIELDS[values.energyType]
  return values[isOpen] && values.kmPerYear !== '' && values[consumption] !== ''
}

const energyCost = (values: CarValues, province: string) =>
  isEnergyCalculated(values)
    ? calculatedEnergy(values, province)[values.energyType]
    : numberOf(values[ENERGY_FIELDS[values.energyType].amount])

/** In the order in which they are listed. */
export const COST_KEYS = ['payment', 'parking', 'insurance', 'maintenance', 'fuel'] as const
export type CostKey = (typeof COST_KEYS)[number]

interface Profile {
  annualIncome: string
  province: string
}

/** Everything that the screen says, from what was typed. */
export function carFigures(values: CarValues, { annualIncome, province }: Profile) {
  const { condition } = values
  const isLease = values.mode === 'lease'
  const taxRate = salesTaxRate(province)
  const addOns = addOnTotals(values.addOns, taxRate, condition)

  const loanPrice = numberOf(values.loanVehiclePrice)
  const loanDown = resolveAmountOrPercent(values.loanDownPayment, values.loanDownMode, loanPrice)
  const tradeIn = numberOf(values.tradeIn)
  const tradeInOwed = numberOf(values.tradeInOwed)
  const loan = computeCarLoan({
    price: loanPrice,
    // The new loan also pays off what is still owed on the trade-in. That changes no tax.
    downPayment: loanDown - tradeInOwed,
    tradeIn,
    taxRate,
    ratePercent: numberOf(values.loanRate),
    years: Number(values.loanTerm),
    addOns,
  })

  const leasePrice = numberOf(values.leaseVehiclePrice)
  const leaseDown = resolveAmountOrPercent(values.leaseDownPayment, values.leaseDownMode, leasePrice)
  const lease = computeCarLease({
    price: leasePrice,
    downPayment: leaseDown,
    taxRate,
    ratePercent: numberOf(values.leaseRate),
    residualPercent: parseNumberOr(values.residualPct, DEFAULT_RESIDUAL_PCT),
    months: Number(values.leaseTerm),
    addOns,
  })

  const price = isLease ? leasePrice : loanPrice
  const payment = (isLease ? lease?.monthly : loan.monthly) ?? 0
  const costs: Record<CostKey, number> = {
    payment,
    parking: numberOf(values.parking),
    insurance: numberOf(values.insurance),
    maintenance: resolveAmountOrPercent(values.maintValue, values.maintValueMode, price / 12),
    fuel: energyCost(values, province),
  }
  const totalCost = COST_KEYS.reduce((sum, key) => sum + costs[key], 0)
  const netMonthly = netPayFromProfile(Number.parseFloat(annualIncome), province)?.netMonthly ?? 0
  const shareOfNet = (amount: number) => (netMonthly > 0 ? (amount / netMonthly) * 100 : null)
  return {
    isLease,
    province,
    taxRate,
    addOns,
    exemptAddOns: chargedAddOns(values.addOns, condition).filter(({ taxable }) => !taxable),
    loanPrice,
    loanDown,
    tradeIn,
    tradeInOwed,
    loan,
    /** What the car can be sold for when the loan is paid off. */
    valueAfterLoan: resaleCurve(loanPrice)[Number(values.loanTerm) - 1] ?? 0,
    leasePrice,
    leaseDown,
    lease,
    /** The figures of the loan or the lease, whichever is shown. */
    price,
    payment,
    costs,
    totalCost,
    /** Percent of the net income; null when no income is known. */
    totalShare: shareOfNet(totalCost),
    paymentShare: payment > 0 ? shareOfNet(payment) : null,
  }
}

export type CarFigures = ReturnType<typeof carFigures>

/** What is owed on the loan and what the car is worth, year by year, also after the loan has ended. */
export function loanYears(loan: CarLoan, price: number) {
  const curve = resaleCurve(price)
  const count = Math.max(loan.yearlyData.length, curve.length)
  return Array.from({ length: count }, (_, index) => {
    const { principal = 0, interest = 0, balance = 0 } = loan.yearlyData[index] ?? {}
    return { year: index + 1, principal, interest, balance, resale: curve[index] ?? 0 }
  })
}

/** What was paid for the lease by the end of each year, beside what the car is worth. */
export function leaseYears(lease: CarLease, price: number, downPayment: number, months: number) {
  const curve = resaleCurve(price)
  return Array.from({ length: Math.ceil(months / 12) }, (_, index) => ({
    year: index + 1,
    cumulLease: Math.round(lease.monthly * 12 * (index + 1) + downPayment),
    resale: curve[index] ?? 0,
  }))
}

/** True if at the end of some year the car is worth as much as is still owed, or more. */
export const buildsEquity = (loan: CarLoan, price: number) =>
  loanYears(loan, price).some(({ balance, resale }) => balance > 0 && resale >= balance)
