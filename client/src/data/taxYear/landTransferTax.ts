// Provincial taxes and fees on buying a home, without municipal taxes and rebates. Source: the provinces, 2026.
import { brackets, type TaxBracket } from './brackets'

const ABOVE = Number.POSITIVE_INFINITY

/** Each rate applies to the part of the price inside its band. */
export const LAND_TRANSFER_BANDS: Readonly<Record<string, readonly TaxBracket[]>> = {
  ON: brackets([0.5, 55_000], [1, 250_000], [1.5, 400_000], [2, 2_000_000], [2.5, ABOVE]),
  BC: brackets([1, 200_000], [2, 2_000_000], [3, 3_000_000], [5, ABOVE]),
  QC: brackets([0.5, 62_900], [1, 315_000], [1.5, 500_000], [3, ABOVE]),
  MB: brackets([0, 30_000], [0.5, 90_000], [1, 150_000], [1.5, 200_000], [2, ABOVE]),
  SK: brackets([0.3, ABOVE]),
  NS: brackets([1.5, ABOVE]),
  NB: brackets([1, ABOVE]),
  PE: brackets([1, 1_000_000], [2, ABOVE]),
  NL: brackets([0.4, ABOVE]),
}

/** Fees that don't depend on the price. */
export const LAND_TRANSFER_FIXED_FEES: Readonly<Record<string, number>> = { AB: 500, NL: 100 }

export const LAND_TRANSFER_MAXIMUMS: Readonly<Record<string, number>> = { NL: 5_000 }
