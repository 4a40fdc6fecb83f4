import { useRef, useState } from 'react'
import type { ApiResult } from '../../services/backend/apiResult'
import { useSaving } from './useSaving'

const OK_SHOWN_MS = 2000

/** A choice that shows at once, and goes back with the reason when it can't be saved. */
export function useSavedChoice<T>(known: T, save: (choice: T) => Promise<ApiResult | void>) {
  const { status, error, save: run } = useSaving(OK_SHOWN_MS)
  const [wish, setWish] = useState<{ choice: T; before: T } | null>(null)
  const lastSave = useRef<Promise<unknown>>(Promise.resolve())

  function choose(choice: T) {
    const own = { choice, before: known }
    setWish(own)
    // One after the other, so that the last choice is the last to arrive.
    lastSave.current = lastSave.current.then(async () => {
      if (!(await run(() => save(choice)))) setWish((current) => (current === own ? null : current))
    })
  }

  // It counts until something newer is known, and not again when that happens to be what was known before.
  if (wish && status !== 'saving' && !Object.is(wish.before, known)) setWish(null)
  return { value: wish ? wish.choice : known, choose, status, error }
}
