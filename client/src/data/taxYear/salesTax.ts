// GST, HST and provincial sales tax on a purchase from a dealer, together. Sources: Canada Revenue Agency and the
// finance departments of the provinces, 2026.
import { GST_RATE, QST_RATE } from './homeBuying'
import type { ProvinceCode } from './provinces'

export const SALES_TAX_BY_PROVINCE: Readonly<Record<ProvinceCode, number>> = {
  AB: 0.05,
  BC: 0.12,
  MB: 0.12,
  NB: 0.15,
  NL: 0.15,
  NS: 0.14,
  NT: 0.05,
  NU: 0.05,
  ON: 0.13,
  PE: 0.15,
  QC: GST_RATE + QST_RATE,
  SK: 0.11,
  YT: 0.05,
}

/** Assumed while the province isn't known. */
export const DEFAULT_SALES_TAX_RATE = 0.13

export const salesTaxRate = (province: string) =>
  Object.hasOwn(SALES_TAX_BY_PROVINCE, province)
    ? SALES_TAX_BY_PROVINCE[province as ProvinceCode]
    : DEFAULT_SALES_TAX_RATE
