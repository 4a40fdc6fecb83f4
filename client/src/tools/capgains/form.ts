import { DEFAULT_SELLING_COST_PCT } from '../../data/calculatorDefaults'
import { parseAmount } from '../../lib/parseAmount'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { choice, entry, type FormValues, yesNo } from '../kit/form/fields'
import type { SaleInput } from './calculation'

const DEFAULT_REVENUE_PCT = 50

export const CAPGAINS_FORM = {
  /** Dollars. */
  purchasePrice: entry(),
  improvements: entry(),
  salePrice: entry(),
  sellingCostPct: entry(String(DEFAULT_SELLING_COST_PCT)),
  propertyType: choice(['primary', 'revenue', 'mixed'], 'primary'),
  /** For a home that is rented in part: the share of its floor area. */
  revenuePct: entry(String(DEFAULT_REVENUE_PCT)),
  includeIncome: yesNo(true),
}

export type CapgainsValues = FormValues<typeof CAPGAINS_FORM>

export const saleInput = (values: CapgainsValues, income: number, province: string): SaleInput => ({
  purchasePrice: parseAmount(values.purchasePrice),
  improvements: parseAmount(values.improvements),
  salePrice: parseAmount(values.salePrice),
  sellingCostPercent: parseNumberOr(values.sellingCostPct, DEFAULT_SELLING_COST_PCT),
  propertyType: values.propertyType,
  rentedPercent: parseNumberOr(values.revenuePct, DEFAULT_REVENUE_PCT),
  income: values.includeIncome ? income : 0,
  province,
})
