import { useState } from 'react'
import type { AuthFailure } from '../../state/auth/authContext'

/** Runs one task at a time. If it fails, there is a message for the person. */
export function useAttempt() {
  const [isBusy, setIsBusy] = useState(false)
  const [failure, setFailure] = useState<AuthFailure | null>(null)
  return {
    isBusy,
    failure,
    forgetFailure: () => setFailure(null),
    /** Returns what went wrong, or null. */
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
