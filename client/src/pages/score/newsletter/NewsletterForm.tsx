import { useState } from 'react'
import { useCaptcha } from '../../../blocks/captcha/useCaptcha'
import { apiFetch } from '../../../services/backend/apiFetch'
import { useAuth } from '../../../state/auth/authContext'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { Button } from '../../../ui/button/Button'
import { CaptchaBlockedNotice } from '../../../ui/captcha/CaptchaBlockedNotice'
import { TextField } from '../../../ui/fields/TextField'
import { Form } from '../../../ui/form/Form'
import { FormError } from '../../../ui/form/FormError'
import '../../../ui/surface/surface.css'
import './newsletter.css'
import { NEWSLETTER_TEXTS } from './texts'

const ADDRESS = /^[^\s@]+@[^\s@]+\.[^\s@]+$/

/** Errors of the address itself, by the backend's code. */
const ADDRESS_ERRORS: Record<string, 'noAddress' | 'temporaryAddress'> = {
  INVALID_EMAIL: 'noAddress',
  INVALID_EMAIL_DOMAIN: 'temporaryAddress',
}

interface Failure {
  code: string
  message?: string
}

export function NewsletterForm({ onSent }: { onSent: () => void }) {
  const { language } = useLanguage()
  const text = NEWSLETTER_TEXTS[language]
  const { user } = useAuth()
  const captcha = useCaptcha()
  /** Null until the person has changed the field. Until then it shows the address of their account. */
  const [typed, setTyped] = useState<string | null>(null)
  const [isSending, setIsSending] = useState(false)
  const [failure, setFailure] = useState<Failure | null>(null)
  const email = typed ?? user?.email ?? ''
  const addressError = failure && ADDRESS_ERRORS[failure.code]

  const send = async () => {
    if (isSending || email === '') return
    if (!ADDRESS.test(email.trim())) return setFailure({ code: 'INVALID_EMAIL' })
    // A token works only once, so each try takes a new one.
    const turnstileToken = captcha.takeToken()
    if (turnstileToken === null) return
    setFailure(null)
    setIsSending(true)
    const answer = await apiFetch('/newsletter/subscribe', {
      method: 'POST',
      json: { email: email.trim(), locale: language, source: 'score-page', turnstileToken },
      noAuth: true,
      silent: true,
    })
    setIsSending(false)
    if (answer.ok) onSent()
    else setFailure(answer.error)
  }
  return (
    <Form
      className="surface-flat score-newsletter"
      aria-labelledby="score-newsletter"
      onSubmit={() => void send()}
    >
      <h2 id="score-newsletter">{text.heading}</h2>
      <p>{text.terms}</p>
      <TextField
        label={text.email}
        type="email"
        inputMode="email"
        autoComplete="email"
        required
        placeholder={text.sampleEmail}
        value={email}
        onChange={setTyped}
        disabled={isSending}
        error={addressError ? text[addressError] : undefined}
        announceError
      />
      <div ref={captcha.containerRef} className="score-newsletter__challenge" />
      <CaptchaBlockedNotice status={captcha.status} onRetry={captcha.retry} />
      <p>{text.consent}</p>
      <Button
        type="submit"
        variant="primary"
        loading={isSending}
        disabled={email === '' || captcha.status !== 'ready'}
      >
        {isSending ? text.subscribing : text.subscribe}
      </Button>
      <FormError>{failure && !addressError && (failure.message || text.failed)}</FormError>
    </Form>
  )
}
