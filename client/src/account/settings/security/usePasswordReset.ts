import { useState } from 'react'
import { useCountdown } from '../../../lib/useCountdown'
import { useAuth } from '../../../state/auth/authContext'
import { mailResetLink, RESEND_WAIT_MS } from '../../dialog/accountMail'
import { useSaving } from '../useSaving'

/**
 * Sends a link with which the person can choose a new password. `linksEnded` says how often such links have become
 * invalid: another one can then be asked for at once.
 */
export function usePasswordReset(linksEnded: number) {
  const { profile, refreshProfile } = useAuth()
  const [sentAfter, setSentAfter] = useState<number | null>(null)
  const [countdown, wait] = useCountdown()
  const isSent = sentAfter === linksEnded
  const secondsLeft = isSent ? countdown : 0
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
      const isMailed = await save(async () => {
        // The address may have been changed through a link that was opened on another device.
        const newest = await refreshProfile({ retries: 0 })
        await mailResetLink(newest?.email ?? email)
      })
      if (!isMailed) return
      setSentAfter(linksEnded)
      wait(RESEND_WAIT_MS)
    },
  }
}

export type PasswordReset = ReturnType<typeof usePasswordReset>
