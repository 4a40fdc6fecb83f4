import { useEffect, useMemo, useState } from 'react'
import type { SumApart } from './apart'

interface Outcome<I, R> {
  input: I
  result?: R
  failure?: { error: unknown }
}

/**
 * The result of a calculation, which runs again when the content of its input changes. While `isOpen` is false, as in a
 * tab that isn't shown, nothing runs. A light calculation has its result at once. A heavy one, made with `apart`, keeps
 * its last result on the screen until the next one is there.
 */
export function useCalculation<I, R>(sum: ((input: I) => R) | SumApart<I, R>, input: I, isOpen = true) {
  // `input` is a new object each time, so its content is compared.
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
  // Thrown here as if the calculation had failed in the page: the nearest error boundary shows it.
  if (last?.failure) throw last.failure.error
  return { result: isHere ? here : last?.result, isPending }
}
