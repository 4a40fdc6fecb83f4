import { Check } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import { useCountdown } from '../../lib/useCountdown'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { FormError } from '../../ui/form/FormError'
import { passFocusOn } from '../../ui/overlay/focus'
import { RESEND_WAIT_MS } from './accountMail'
import './authDialog.css'
import { DIALOG_TEXTS } from './texts'
import { useAttempt } from './useAttempt'

const SECONDS = { en: (n: number) => `${n}s`, fr: (n: number) => `${n}\u00a0s` }

interface ResendProps {
  label: string
  /** Stands before the seconds that are left. */
  waitingLabel: string
  /** True if an e-mail was sent just before. */
  hasJustSent?: boolean
  /** What the person has to do before the e-mail is sent. */
  condition?: ReactNode
  mail: () => Promise<void>
}

/** A button that sends an e-mail once more, after a wait. */
export function Resend({ label, waitingLabel, hasJustSent = false, condition, mail }: ResendProps) {
  const text = useTexts(DIALOG_TEXTS)
  const seconds = useTexts(SECONDS)
  const [secondsLeft, wait] = useCountdown(hasJustSent ? RESEND_WAIT_MS : 0)
  const [isResent, setIsResent] = useState(false)
  const { isBusy, failure, attempt } = useAttempt()
  const send = async () => {
    setIsResent(false)
    // The button is disabled afterwards, and would lose the focus.
    passFocusOn()
    if (await attempt(mail)) return
    setIsResent(true)
    wait(RESEND_WAIT_MS)
  }
  return (
    <>
      <p role="status" className="auth-sent__done">
        {isResent && (
          <>
            <Check size={16} aria-hidden />
            {text.resent}
          </>
        )}
      </p>
      <FormError>{failure?.message}</FormError>
      {isBusy && condition}
      <Button
        variant="secondary"
        fullWidth
        loading={isBusy}
        disabled={secondsLeft > 0}
        onClick={() => void send()}
      >
        {secondsLeft > 0 ? `${waitingLabel} (${seconds(secondsLeft)})` : label}
      </Button>
    </>
  )
}
