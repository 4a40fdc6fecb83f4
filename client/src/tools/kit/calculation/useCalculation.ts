import { useEffect, useMemo, useState } from 'react'
import type { SumApart } from './apart'

interface Outcome<I, R> {
  input: I
  result?: R
  failure?: { error: unknown }
}

/**
 * The result of a sum, done again when its input says something else. With `isOpen` false, as for a tab that doesn't
 * show, nothing is done. A light sum is there at once; a heavy one, made with `apart`, leaves its last result on the
 * screen until the next one is there.
 */
export function useCalculation<I, R>(sum: ((input: I) => R) | SumApart<I, R>, input: I, isOpen = true) {
  // The object is another one at every drawing.
  const [kept, setKept] = useState(input)
  if (kept !== input && JSON.stringify(kept) !== JSON.stringify(input)) setKept(input)

  const isHere = typeof sum === 'function'
  const here = useMemo(
    () => (isOpen && typeof sum === 'function' ? sum(kept) : undefined),
    [sum, kept, isOpen],
  )

  const [last, setLast] = useState<Outcome<I, R>>()
  const isPending = isOpen && !isHere && last?.input !== kept
  useEffect(() => {
    if (!isPending || typeof sum === 'function') return
    let isWanted = true
    sum
      .run(kept, () => isWanted)
      .then(
        (result) => isWanted && setLast({ input: kept, result }),
        (error: unknown) => isWanted && setLast({ input: kept, failure: { error } }),
      )
    return () => {
      isWanted = false
    }
  }, [sum, kept, isPending])
  // As when the sum had failed here: the nearest boundary says so.
  if (last?.failure) throw last.failure.error
  return { result: isHere ? here : last?.result, isPending }
}
