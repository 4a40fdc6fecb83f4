import { useState } from 'react'
import { useCountdown } from '../../../lib/useCountdown'
import { useAuth } from '../../../state/auth/authContext'
import { mailResetLink, RESEND_WAIT_MS } from '../../dialog/accountMail'
import { useSaving } from '../useSaving'

/** Sends a link with which the person can choose a new password. */
export function usePasswordReset() {
  const { profile } = useAuth()
  const [isSent, setIsSent] = useState(false)
  const [secondsLeft, wait] = useCountdown()
  const { status, error, save } = useSaving(0)
  const isBusy = status === 'saving'
  const email = profile?.email
  return {
    isSent,
    secondsLeft,
    isBusy,
    error,
    async send() {
      if (!email || isBusy || secondsLeft > 0) return
      if (!(await save(() => mailResetLink(email)))) return
      setIsSent(true)
      wait(RESEND_WAIT_MS)
    },
  }
}

export type PasswordReset = ReturnType<typeof usePasswordReset>
