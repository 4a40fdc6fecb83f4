import { useState } from 'react'

/** An answer, and until the next one is there the one before: what is shown doesn't vanish while somebody looks on. */
export function useHeld<T>(answer: T | null): T | null {
  const [held, setHeld] = useState(answer)
  if (answer !== null && answer !== held) setHeld(answer)
  return answer ?? held
}
