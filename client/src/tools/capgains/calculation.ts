import { capitalGainsTaxOnGain, includedGain } from '../../engines/propertyGain'
import { clamp } from '../../lib/clamp'

export type PropertyType = 'primary' | 'revenue' | 'mixed'

export interface SaleInput {
  purchasePrice: number
  improvements: number
  salePrice: number
  /** Percent of the sale price. */
  sellingCostPercent: number
  propertyType: PropertyType
  /** Counts for mixed use only. */
  rentedPercent: number
  /** The year's other income, which the gain is added to. */
  income: number
  province: string
}

export interface CapitalGainResult {
  /** Adjusted cost base: what the property has cost. */
  acb: number
  sellingCosts: number
  /** Negative for a loss. */
  gain: number
  exemptGain: number
  /** The part of the gain that isn't exempt. */
  taxablePortion: number
  /** The part of the taxable portion that counts as income. */
  taxableGain: number
  estimatedTax: number
  /** The tax as a share of the taxable gain; null without one. */
  marginalRate: number | null
  netProceeds: number
}

const RENTED_SHARE: Record<PropertyType, (percent: number) => number> = {
  primary: () => 0,
  revenue: () => 1,
  mixed: (percent) => clamp(percent, 0, 100) / 100,
}

export function computeCapitalGain(sale: SaleInput): CapitalGainResult {
  const acb = sale.purchasePrice + sale.improvements
  const sellingCosts = (sale.salePrice * sale.sellingCostPercent) / 100
  const gain = sale.salePrice - acb - sellingCosts
  const taxedGain = Math.max(0, gain)
  const taxablePortion = taxedGain * RENTED_SHARE[sale.propertyType](sale.rentedPercent)
  const taxableGain = includedGain(taxablePortion)
  const estimatedTax = capitalGainsTaxOnGain(taxablePortion, sale.income, sale.province)
  return {
    acb,
    sellingCosts,
    gain,
    exemptGain: taxedGain - taxablePortion,
    taxablePortion,
    taxableGain,
    estimatedTax,
    marginalRate: taxableGain > 0 ? estimatedTax / taxableGain : null,
    netProceeds: sale.salePrice - sellingCosts - estimatedTax,
  }
}

/** What the sale price is divided into: the parts add up to it. */
export function splitProceeds(salePrice: number, { acb, sellingCosts, estimatedTax }: CapitalGainResult) {
  const net = Math.max(0, salePrice - sellingCosts - estimatedTax)
  const cost = Math.min(acb, net)
  return { cost, sellingCosts, tax: estimatedTax, gain: net - cost }
}
