import { useRef, useState } from 'react'
import type { ApiResult } from '../../services/backend/apiResult'
import { useSaving } from './useSaving'

const OK_SHOWN_MS = 2000

/** A choice that is shown at once. If it can't be saved, it is reverted, with the reason. */
export function useSavedChoice<T>(known: T, save: (choice: T) => Promise<ApiResult | void>) {
  const { status, error, save: run } = useSaving(OK_SHOWN_MS)
  const [wish, setWish] = useState<{ choice: T; before: T } | null>(null)
  const lastSave = useRef<Promise<unknown>>(Promise.resolve())

  function choose(choice: T) {
    const own = { choice, before: known }
    setWish(own)
    // Saved one after the other, so that the last choice also arrives last.
    lastSave.current = lastSave.current.then(async () => {
      if (!(await run(() => save(choice)))) setWish((current) => (current === own ? null : current))
    })
  }

  // The choice is shown until a newer value is known. After that it must not return, even if the known value becomes
  // the former one again.
  if (wish && status !== 'saving' && !Object.is(wish.before, known)) setWish(null)
  return { value: wish ? wish.choice : known, choose, status, error }
}
