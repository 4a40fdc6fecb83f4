import { useState } from 'react'
import type { AuthFailure } from '../../state/auth/authContext'

/** One thing at a time that may fail with words for the person. */
export function useAttempt() {
  const [isBusy, setIsBusy] = useState(false)
  const [failure, setFailure] = useState<AuthFailure | null>(null)
  return {
    isBusy,
    failure,
    forgetFailure: () => setFailure(null),
    /** Answers what went wrong, if anything. */
    async attempt(work: () => Promise<void>): Promise<AuthFailure | null> {
      setIsBusy(true)
      setFailure(null)
      try {
        await work()
        return null
      } catch (error) {
        setFailure(error as AuthFailure)
        return error as AuthFailure
      } finally {
        setIsBusy(false)
      }
    },
  }
}
