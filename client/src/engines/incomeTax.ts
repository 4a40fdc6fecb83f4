import { QC_ABATEMENT_RATE } from '../data/taxYear/provinces'
import { computeFedTax, computeProvTax, type TaxOptions } from './incomeTaxRules'

export interface TaxProfile {
  /** Taxable income, in dollars. */
  income: number
  /** A code of `PROVINCES`, in capitals. */
  province: string
  /** Indexation of federal and provincial amounts; the `options` of either one can have their own. */
  bracketMultiplier?: number
  options?: { federal?: TaxOptions; provincial?: TaxOptions }
}

/** Dollars a year. */
export interface IncomeTax {
  /** After the Quebec abatement. */
  federal: number
  provincial: number
  /** Already taken off the federal tax. */
  abatement: number
  total: number
}

const noTax = (): IncomeTax => ({ federal: 0, provincial: 0, abatement: 0, total: 0 })

const abatementShare = (province: string) => (province === 'QC' ? QC_ABATEMENT_RATE : 0)

const federalTax = ({ options, bracketMultiplier }: TaxProfile, income: number) =>
  computeFedTax(income, options?.federal, options?.federal?.bracketMultiplier || bracketMultiplier || 1)

const provincialTax = ({ province, options, bracketMultiplier }: TaxProfile, income: number) =>
  computeProvTax(
    income,
    province,
    options?.provincial,
    options?.provincial?.bracketMultiplier || bracketMultiplier || 1,
  )

/** Federal and provincial tax of a person for a year. */
export function computeIncomeTax(profile: TaxProfile): IncomeTax {
  const { income, province } = profile
  if (!(income > 0)) return noTax()
  const basic = federalTax(profile, income)
  const abatement = basic * abatementShare(province)
  const federal = basic - abatement
  const provincial = provincialTax(profile, income)
  return { federal, provincial, abatement, total: federal + provincial }
}

/** How the tax changes with the income. A deduction is a negative change, so the tax that it saves is negative. */
export function incrementalTax(profile: TaxProfile, incomeChange: number): IncomeTax {
  if (!Number.isFinite(incomeChange) || incomeChange === 0) return noTax()
  const before = Number.isFinite(profile.income) ? Math.max(0, profile.income) : 0
  const after = Math.max(0, before + incomeChange)
  const basic = federalTax(profile, after) - federalTax(profile, before)
  const abatement = basic * abatementShare(profile.province)
  const federal = basic - abatement
  const provincial = provincialTax(profile, after) - provincialTax(profile, before)
  return { federal, provincial, abatement, total: federal + provincial }
}

/**
 * In percent, measured on one more dollar of income, so that every phase-out counts. Floating-point errors make it
 * slightly inexact: round it to six decimals before showing it.
 */
export const marginalTaxRate = (profile: TaxProfile) =>
  profile.income > 0 ? incrementalTax(profile, 1).total * 100 : 0

export const afterQuebecAbatement = (federalAmount: number, province: string) =>
  federalAmount * (1 - abatementShare(province))
