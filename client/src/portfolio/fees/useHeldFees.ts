import { type FocusEvent, useEffect, useRef, useState } from 'react'

/** A press that takes the focus out of the table must still find what it was meant for. */
const SETTLE_MS = 300

interface Fund {
  ticker: string
  fee: number | null
}

/**
 * What the rows are sorted and folded by. While somebody types in one of them, these are the fees of before: each digit
 * changes them, and a field that moved would lose the focus.
 */
export function useHeldFees(funds: readonly Fund[]) {
  const [held, setHeld] = useState<ReadonlyMap<string, number> | null>(null)
  const release = useRef(0)
  useEffect(() => () => clearTimeout(release.current), [])

  /** A fund whose fee nobody knows comes last. */
  const rankOf = ({ ticker, fee }: Fund) => held?.get(ticker) ?? fee ?? -1
  const holdProps = {
    onFocus: ({ target }: FocusEvent) => {
      if (!(target instanceof HTMLInputElement)) return
      clearTimeout(release.current)
      setHeld((before) => before ?? new Map(funds.map((fund) => [fund.ticker, rankOf(fund)])))
    },
    onBlur: ({ target }: FocusEvent) => {
      // The person is in another window, and comes back to the same field.
      if (document.activeElement === target) return
      clearTimeout(release.current)
      release.current = window.setTimeout(() => setHeld(null), SETTLE_MS)
    },
  }
  return { rankOf, holdProps }
}
