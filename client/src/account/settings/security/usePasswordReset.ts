import { useState } from 'react'
import { useCountdown } from '../../../lib/useCountdown'
import { useAuth } from '../../../state/auth/authContext'
import { mailResetLink, RESEND_WAIT_MS } from '../../dialog/accountMail'
import { useAttempt } from '../../dialog/useAttempt'

/** Sends the link behind which a new password is chosen. */
export function usePasswordReset() {
  const { profile } = useAuth()
  const [isSent, setIsSent] = useState(false)
  const [secondsLeft, wait] = useCountdown()
  const { isBusy, failure, attempt } = useAttempt()
  const email = profile?.email
  return {
    isSent,
    secondsLeft,
    isBusy,
    error: failure?.message,
    async send() {
      if (!email || isBusy || secondsLeft > 0) return
      if (await attempt(() => mailResetLink(email))) return
      setIsSent(true)
      wait(RESEND_WAIT_MS)
    },
  }
}

export type PasswordReset = ReturnType<typeof usePasswordReset>
