import { useState } from 'react'

/** Returns an answer, or the former one until the next is there, so that nothing disappears while it loads. */
export function useHeld<T>(answer: T | null): T | null {
  const [held, setHeld] = useState(answer)
  if (answer !== null && answer !== held) setHeld(answer)
  return answer ?? held
}
