import {
  LAND_TRANSFER_BANDS,
  LAND_TRANSFER_FIXED_FEES,
  LAND_TRANSFER_MAXIMUMS,
} from '../data/taxYear/landTransferTax'
import { taxOnBrackets } from './brackets'

const of = <T>(table: Readonly<Record<string, T>>, province: string) =>
  Object.hasOwn(table, province) ? table[province] : undefined

/** The province's own tax on buying a home; 0 in the territories and for a code that isn't one. */
export function landTransferTax(price: number, province: string): number {
  const tax =
    (of(LAND_TRANSFER_FIXED_FEES, province) ?? 0) +
    taxOnBrackets(price, of(LAND_TRANSFER_BANDS, province) ?? [])
  return Math.min(tax, of(LAND_TRANSFER_MAXIMUMS, province) ?? tax)
}
