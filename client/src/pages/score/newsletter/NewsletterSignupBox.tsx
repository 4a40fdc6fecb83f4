import { useState } from 'react'
import { formatLongDate } from '../../../lib/format'
import { apiFetch } from '../../../services/backend/apiFetch'
import { CAPTCHA_UNSUPPORTED } from '../../../services/captcha/captcha'
import { useAuth } from '../../../state/auth/authContext'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useRequest } from '../../../state/request/useRequest'
import '../../../ui/surface/surface.css'
import './newsletter.css'
import { NewsletterForm } from './NewsletterForm'
import { NEWSLETTER_TEXTS } from './texts'

interface SubscriptionWire {
  subscribed: boolean
  subscribed_at: string | null
}

/** The form had the focus, and has disappeared. */
const takeFocus = (notice: HTMLElement | null) => notice?.focus({ preventScroll: true })

interface NoticeProps {
  /** True if it replaces a form that was just sent. */
  isAnswer?: boolean
  sign: string
  heading: string
  children: string
}

const Notice = ({ isAnswer, sign, heading, children }: NoticeProps) => (
  <div
    role="status"
    className="surface-flat score-newsletter"
    tabIndex={-1}
    ref={isAnswer ? takeFocus : undefined}
  >
    <h2>
      <span aria-hidden>{sign}</span> {heading}
    </h2>
    <p>{children}</p>
  </div>
)

/** Offers the newsletter to anyone who doesn't get it yet, with or without an account. */
export function NewsletterSignupBox() {
  const { language } = useLanguage()
  const text = NEWSLETTER_TEXTS[language]
  const { user, isLoading } = useAuth()
  const [isSent, setIsSent] = useState(false)
  const subscription = useRequest(user?.email ?? null, () =>
    apiFetch<SubscriptionWire>('/newsletter/subscription-status', { silent: true }),
  )

  const view = () => {
    if (subscription.data?.subscribed) {
      const { subscribed_at: since } = subscription.data
      return (
        <Notice sign="✓" heading={text.subscribed}>
          {since ? text.since(formatLongDate(since, language)) : text.unsubscribe}
        </Notice>
      )
    }
    if (isSent) {
      return (
        <Notice isAnswer sign="✉" heading={text.sent}>
          {text.sentDetail}
        </Notice>
      )
    }
    // Without the bot challenge, nobody could send the form.
    if (CAPTCHA_UNSUPPORTED) return null
    if (isLoading || subscription.isLoading) {
      return (
        <p role="status" aria-busy className="surface-flat score-newsletter">
          {text.checking}
        </p>
      )
    }
    return <NewsletterForm onSent={() => setIsSent(true)} />
  }
  const shown = view()
  return (
    shown && (
      <div className="score-newsletter-offer">
        <p className="score-newsletter-offer__or">{text.or}</p>
        {shown}
      </div>
    )
  )
}
