import { isCostKnown } from './cost'
import { isCashHolding } from './holdingRules'
import type { Holding } from './types'

/**
 * How many of a holding's shares somebody typed: the rest comes from a file, and is replaced by the next one. Where the
 * row doesn't tell, one without a cost was typed, since files say what was paid.
 */
export function typedSharesOf(holding: Holding): number {
  if (isCashHolding(holding)) return 0
  // A row can have fewer shares than were typed: during an import, only what is added meanwhile stays of it.
  return Math.min(holding.shares, holding.typedShares ?? (isCostKnown(holding) ? 0 : holding.shares))
}

/** For the row after a change. Rounded, because sums of fractions have floating-point errors in the last digits. */
export const keptTypedShares = (count: number) => Math.max(0, Number(count.toFixed(8)))
