import { PROVINCES } from '../data/taxYear/provinces'
import { calculatePayroll } from './payroll'

/** Dollars a year unless the name says otherwise; rates in percent. */
export interface NetPayEstimate {
  federalTax: number
  /** With the provincial health premium. */
  provincialTax: number
  /** CPP or QPP, both tiers. */
  cpp: number
  /** With QPIP. */
  ei: number
  totalDeductions: number
  netAnnual: number
  netMonthly: number
  effectiveRate: number
  marginalRate: number
}

/** An estimate of the net pay from salary and province alone; null when one of them is missing. */
export function netPayFromProfile(annualIncome: number, province: string): NetPayEstimate | null {
  const known = PROVINCES.find(({ code }) => code === province)
  if (!known || !(annualIncome > 0)) return null
  const pay = calculatePayroll(annualIncome, known.code, 'annual')
  const netAnnual = annualIncome - pay.totalStatutory
  return {
    federalTax: pay.fedTax,
    provincialTax: pay.provTax + pay.provHealthPremium,
    cpp: pay.cpp + pay.cpp2,
    ei: pay.ei + pay.qpip,
    totalDeductions: pay.totalStatutory,
    netAnnual,
    netMonthly: netAnnual / 12,
    effectiveRate: (pay.totalStatutory / annualIncome) * 100,
    marginalRate: pay.marginalRate,
  }
}
