import { useHeld } from './useHeld'

interface Fund {
  ticker: string
  fee: number | null
}

/** A fund whose fee nobody knows comes last. */
const currentRank = ({ fee }: Fund) => fee ?? -1

/**
 * The fees by which the rows are sorted and folded. While somebody types in one of them, the former fees are held: each
 * digit would change the order, and a field that moves loses the focus.
 */
export function useHeldFees(funds: readonly Fund[]) {
  const { held, holdProps } = useHeld(() => new Map(funds.map((fund) => [fund.ticker, currentRank(fund)])))
  return { rankOf: (fund: Fund) => held?.get(fund.ticker) ?? currentRank(fund), holdProps }
}
