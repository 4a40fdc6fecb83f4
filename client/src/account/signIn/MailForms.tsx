import { ArrowLeft } from 'lucide-react'
import { useEffect, useRef, useState } from 'react'
import type { Captcha } from '../../blocks/captcha/useCaptcha'
import { emailIfPlausible } from '../../state/accountRules/email'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { CaptchaBlockedNotice } from '../../ui/captcha/CaptchaBlockedNotice'
import { TextField } from '../../ui/fields/TextField'
import { Form } from '../../ui/form/Form'
import { FormError } from '../../ui/form/FormError'
import { mailResetLink, mailSigninLink } from '../dialog/accountMail'
import { fieldText } from '../dialog/fieldText'
import { DIALOG_TEXTS } from '../dialog/texts'
import { useAttempt } from '../dialog/useAttempt'
import type { ViewProps } from '../dialog/view'
import { TEXTS } from './texts'

const ADDRESS = /^[^\s@]+@[^\s@]+\.[^\s@]+$/

interface MailFormProps extends ViewProps {
  submitLabel: string
  /** For an e-mail that needs the bot challenge. */
  awaitAnswer?: Captcha['awaitAnswer']
  mail: (email: string) => Promise<void>
  onSent: (email: string) => void
}

/** Asks for the address that a link is sent to. */
function MailForm({ typed, firstControl, go, submitLabel, awaitAnswer, mail, onSent }: MailFormProps) {
  const text = useTexts(TEXTS)
  const common = useTexts(DIALOG_TEXTS)
  const [email, setEmail] = useState(emailIfPlausible(typed.identifier) ?? '')
  const [isMisspelt, setIsMisspelt] = useState(false)
  const { isBusy, failure, attempt } = useAttempt()
  // Anyone who has gone back meanwhile may be typing a password: nothing must come in its place.
  const isLeft = useRef(false)
  useEffect(() => {
    isLeft.current = false
    return () => {
      isLeft.current = true
    }
  }, [])
  const send = async (values: FormData, sendAgain: () => void) => {
    const address = fieldText(values, 'email').trim().toLowerCase()
    const isAddress = ADDRESS.test(address)
    setEmail(address)
    setIsMisspelt(!isAddress)
    if (!isAddress) return
    const answer = awaitAnswer?.()
    if (answer) return void attempt(() => answer).then(sendAgain)
    if (await attempt(() => mail(address))) return
    if (!isLeft.current) onSent(address)
  }
  return (
    <Form onSubmit={(values, sendAgain) => void send(values, sendAgain)}>
      <TextField
        ref={firstControl}
        name="email"
        type="email"
        autoComplete="email"
        label={common.email}
        value={email}
        onChange={(next) => {
          setEmail(next)
          setIsMisspelt(false)
        }}
        error={isMisspelt ? text.addressFormat : undefined}
        announceError
      />
      <FormError>{failure?.message}</FormError>
      <Button type="submit" variant="primary" fullWidth loading={isBusy}>
        {submitLabel}
      </Button>
      <Button variant="link" className="auth-dialog__back" onClick={() => go('signIn')}>
        <ArrowLeft size={16} aria-hidden />
        {text.back}
      </Button>
    </Form>
  )
}

/** For a password that somebody has forgotten. */
export function ResetForm(props: ViewProps) {
  const text = useTexts(TEXTS)
  return (
    <MailForm
      {...props}
      submitLabel={text.sendResetLink}
      mail={mailResetLink}
      onSent={(email) => props.go('resetSent', email)}
    />
  )
}

/** To sign in without a password. */
export function LinkForm(props: ViewProps) {
  const text = useTexts(TEXTS)
  const { captcha, go } = props
  return (
    <>
      <MailForm
        {...props}
        submitLabel={text.sendSigninLink}
        awaitAnswer={captcha.awaitAnswer}
        mail={(email) => mailSigninLink(email, captcha.takeToken())}
        onSent={(email) => go('linkSent', email)}
      />
      <CaptchaBlockedNotice status={captcha.status} onRetry={captcha.retry} />
    </>
  )
}
