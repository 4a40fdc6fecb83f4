import { type FocusEvent, useEffect, useRef, useState } from 'react'

/** A press that takes the focus out of the table must still find what it was meant for. */
const SETTLE_MS = 300

/**
 * Rows keep their places while somebody types in one of them: each digit changes what they are sorted by, and a field
 * that moved would lose the focus.
 */
export function useHeldOrder<Row extends { ticker: string }>(listed: readonly Row[], all: readonly Row[]) {
  const [held, setHeld] = useState<readonly string[] | null>(null)
  const release = useRef(0)
  useEffect(() => () => clearTimeout(release.current), [])

  const holdProps = {
    onFocus: ({ target }: FocusEvent) => {
      if (!(target instanceof HTMLInputElement)) return
      clearTimeout(release.current)
      setHeld((before) => before ?? listed.map(({ ticker }) => ticker))
    },
    onBlur: ({ target }: FocusEvent) => {
      // The person is in another window, and comes back to the same field.
      if (document.activeElement === target) return
      clearTimeout(release.current)
      release.current = window.setTimeout(() => setHeld(null), SETTLE_MS)
    },
  }
  if (!held) return { rows: listed, holdProps }
  const byTicker = new Map(all.map((row) => [row.ticker, row]))
  const rows = held.flatMap((ticker) => byTicker.get(ticker) ?? [])
  return { rows: [...rows, ...listed.filter(({ ticker }) => !held.includes(ticker))], holdProps }
}
