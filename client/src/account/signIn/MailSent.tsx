import { MailCheck } from 'lucide-react'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { mailResetLink } from '../dialog/accountMail'
import '../dialog/authDialog.css'
import { Resend } from '../dialog/Resend'
import type { ViewProps } from '../dialog/view'
import { TEXTS } from './texts'

/** Says the same whether or not there is an account. */
function InboxHint({ email, sent }: { email: string; sent: string }) {
  const text = useTexts(TEXTS)
  return (
    <>
      <MailCheck size={32} aria-hidden />
      <h3>{text.checkInbox}</h3>
      <p>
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
  const email = typed.identifier
  return (
    <div className="auth-sent">
      <InboxHint email={email} sent={text.resetLinkSent} />
      <Resend
        label={text.sendAgain}
        waitingLabel={text.sendAgain}
        hasJustSent
        mail={() => mailResetLink(email)}
      />
      <Button ref={firstControl} variant="primary" fullWidth onClick={close}>
        {text.close}
      </Button>
    </div>
  )
}

export function LinkSent({ typed, firstControl, close }: ViewProps) {
  const text = useTexts(TEXTS)
  return (
    <div className="auth-sent">
      <InboxHint email={typed.identifier} sent={text.signinLinkSent} />
      <Button ref={firstControl} variant="primary" fullWidth onClick={close}>
        {text.close}
      </Button>
    </div>
  )
}
