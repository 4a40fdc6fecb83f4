import { type FocusEvent, useEffect, useRef, useState } from 'react'

/** Sorting waits this long after the focus leaves: a press on a button must find it where it was. */
const SETTLE_MS = 300

interface Fund {
  ticker: string
  fee: number | null
}

/**
 * The fees by which the rows are sorted and folded. While somebody types in one of them, the former fees are held: each
 * digit would change the order, and a field that moves loses the focus.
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
      // The person is in another window, and will come back to the same field.
      if (document.activeElement === target) return
      clearTimeout(release.current)
      release.current = window.setTimeout(() => setHeld(null), SETTLE_MS)
    },
  }
  return { rankOf, holdProps }
}
