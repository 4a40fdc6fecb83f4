import { MailCheck } from 'lucide-react'
import { useId } from 'react'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { mailResetLink } from '../dialog/accountMail'
import '../dialog/authDialog.css'
import { Resend } from '../dialog/Resend'
import type { ViewProps } from '../dialog/view'
import { TEXTS } from './texts'

interface InboxHintProps {
  /** The focused button refers to this id, so that screen readers read the hint. */
  id: string
  email: string
  sent: string
}

/** Says the same whether or not the address has an account. */
function InboxHint({ id, email, sent }: InboxHintProps) {
  const text = useTexts(TEXTS)
  return (
    <>
      <MailCheck size={32} aria-hidden />
      <h3>{text.checkInbox}</h3>
      <p id={id}>
        {text.ifAccountExists}
        <strong>{email}</strong>
        {sent}
      </p>
      <p>
        {text.checkYour}
        <strong>{text.spam}</strong>
        {text.folder}
      </p>
    </>
  )
}

export function ResetSent({ typed, firstControl, close }: ViewProps) {
  const text = useTexts(TEXTS)
  const hintId = useId()
  const email = typed.identifier
  return (
    <div className="auth-sent">
      <InboxHint id={hintId} email={email} sent={text.resetLinkSent} />
      <Resend
        label={text.sendAgain}
        waitingLabel={text.sendAgain}
        hasJustSent
        mail={() => mailResetLink(email)}
      />
      <Button ref={firstControl} variant="primary" fullWidth aria-describedby={hintId} onClick={close}>
        {text.close}
      </Button>
    </div>
  )
}

export function LinkSent({ typed, firstControl, close }: ViewProps) {
  const text = useTexts(TEXTS)
  const hintId = useId()
  return (
    <div className="auth-sent">
      <InboxHint id={hintId} email={typed.identifier} sent={text.signinLinkSent} />
      <Button ref={firstControl} variant="primary" fullWidth aria-describedby={hintId} onClick={close}>
        {text.close}
      </Button>
    </div>
  )
}
