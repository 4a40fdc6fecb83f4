import type { AddOnTotals } from './addOns'

export interface TaxBreakdown {
  vehicleTax: number
  addOnTax: number
  totalTax: number
}

const taxes = (vehicleTax: number, addOnTax: number): TaxBreakdown => ({
  vehicleTax,
  addOnTax,
  totalTax: vehicleTax + addOnTax,
})

interface FinancedCar {
  /** Dollars. */
  price: number
  downPayment: number
  /** As a fraction: 0.13 is 13%. */
  taxRate: number
  /** Percent a year. */
  ratePercent: number
  addOns: AddOnTotals
}

/** Whole dollars, for the chart. */
export interface CarLoanYear {
  year: number
  principal: number
  interest: number
  /** What is still owed at the end of the year. */
  balance: number
}

interface CarLoanInput extends FinancedCar {
  tradeIn: number
  /** At least 1. */
  years: number
}

/** Rounding can leave less than this when everything is paid at once. */
const HALF_A_CENT = 0.005

/** A car that is bought. The trade-in lowers the taxed price, and counts as paid. */
export function computeCarLoan(input: CarLoanInput) {
  const { price, downPayment, tradeIn, taxRate, ratePercent, years, addOns } = input
  const { financedPreTax, financedTax, upfrontPreTax, upfrontTax } = addOns
  const vehicleTax = Math.max(0, price - tradeIn) * taxRate
  const principal = price + vehicleTax + financedPreTax + financedTax - downPayment - tradeIn
  const paidAtOnce = downPayment + tradeIn + upfrontPreTax + upfrontTax
  const taxBreakdown = taxes(vehicleTax, financedTax + upfrontTax)
  if (principal < HALF_A_CENT) {
    const yearlyData: CarLoanYear[] = []
    return { monthly: 0, principal: 0, totalInterest: 0, totalPaid: paidAtOnce, yearlyData, taxBreakdown }
  }
  const months = 12 * years
  const rate = ratePercent / 100 / 12
  const growth = (1 + rate) ** months
  const monthly = rate === 0 ? principal / months : (principal * rate * growth) / (growth - 1)
  return {
    monthly,
    principal,
    totalInterest: monthly * months - principal,
    totalPaid: monthly * months + paidAtOnce,
    yearlyData: repayment(principal, rate, monthly, years),
    taxBreakdown,
  }
}

function repayment(borrowed: number, rate: number, monthly: number, years: number): CarLoanYear[] {
  let balance = borrowed
  return Array.from({ length: years }, (_, index) => {
    let principal = 0
    let interest = 0
    for (let month = 1; month <= 12; month++) {
      const charged = balance * rate
      interest += charged
      principal += monthly - charged
      balance = Math.max(0, balance - (monthly - charged))
    }
    return {
      year: index + 1,
      principal: Math.round(principal),
      interest: Math.round(interest),
      balance: Math.round(balance),
    }
  })
}

interface CarLeaseInput extends FinancedCar {
  /** What the car is worth at the end, in percent of the price. */
  residualPercent: number
  months: number
}

/**
 * A car that is leased; null without a price. The tax is on the payment, which covers the financed add-ons too. A down
 * payment above the depreciation makes the payment negative, and the screen says so.
 */
export function computeCarLease(input: CarLeaseInput) {
  const { price, downPayment, taxRate, ratePercent, residualPercent, months, addOns } = input
  if (!(price > 0 && months > 0)) return null
  const adjustedCapCost = price + addOns.financedPreTax - downPayment
  const residualValue = (price * residualPercent) / 100
  const depreciation = (adjustedCapCost - residualValue) / months
  // One month's interest, on the average of both values: a twelfth of the yearly rate, on half of their sum.
  const financeCharge = ((adjustedCapCost + residualValue) * ratePercent) / 100 / 24
  const beforeTax = depreciation + financeCharge
  const monthly = beforeTax * (1 + taxRate)
  return {
    monthly,
    depreciation,
    financeCharge,
    residualValue,
    totalPaid: monthly * months + downPayment + addOns.upfrontPreTax + addOns.upfrontTax,
    taxBreakdown: taxes(beforeTax * taxRate * months, addOns.upfrontTax),
  }
}

export type CarLoan = ReturnType<typeof computeCarLoan>
export type CarLease = NonNullable<ReturnType<typeof computeCarLease>>

/** The part of its price that a car loses in each year. */
const DEPRECIATION = [0.2, 0.15, 0.15, 0.15, 0.15, 0.1, 0.1, 0.1, 0.1, 0.1]

/** What a car can be sold for at the end of each year, in whole dollars; empty without a price. */
export function resaleCurve(price: number): number[] {
  if (!(price > 0)) return []
  let value = price
  return DEPRECIATION.map((lost) => {
    value *= 1 - lost
    return Math.round(value)
  })
}

export const monthlyFuelCost = (kmPerYear: number, litresPer100km: number, dollarsPerLitre: number) =>
  ((kmPerYear / 100) * litresPer100km * dollarsPerLitre) / 12

export const monthlyElectricityCost = (kmPerYear: number, kwhPer100km: number, centsPerKwh: number) =>
  monthlyFuelCost(kmPerYear, kwhPer100km, centsPerKwh / 100)
