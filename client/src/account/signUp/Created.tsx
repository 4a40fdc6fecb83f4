import { MailCheck } from 'lucide-react'
import { useId } from 'react'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { CaptchaBlockedNotice } from '../../ui/captcha/CaptchaBlockedNotice'
import { mailConfirmation } from '../dialog/accountMail'
import '../dialog/authDialog.css'
import { Resend } from '../dialog/Resend'
import { DIALOG_TEXTS } from '../dialog/texts'
import type { ViewProps } from '../dialog/view'
import { TEXTS } from './texts'

/** Shown after a sign-up. It says the same if the address already had an account. */
export function Created({ typed, captcha, firstControl, go }: ViewProps) {
  const text = useTexts(TEXTS)
  const common = useTexts(DIALOG_TEXTS)
  const hintId = useId()
  return (
    <div className="auth-sent">
      <MailCheck size={32} aria-hidden />
      <p id={hintId}>{text.confirmFirst}</p>
      <p>{text.checkSpam}</p>
      <Resend
        label={text.resendEmail}
        waitingLabel={text.resend}
        condition={
          captcha.status === 'asking' && <CaptchaBlockedNotice status="asking" onRetry={captcha.retry} />
        }
        mail={async () => {
          await captcha.awaitAnswer()
          await mailConfirmation(typed.identifier, captcha.takeToken())
        }}
      />
      <Button
        ref={firstControl}
        variant="primary"
        fullWidth
        aria-describedby={hintId}
        onClick={() => go('signIn')}
      >
        {common.signIn}
      </Button>
    </div>
  )
}
