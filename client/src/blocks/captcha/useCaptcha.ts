import { type RefObject, useEffect, useRef, useState } from 'react'
import { CAPTCHA_SITE_KEY } from '../../data/buildSettings'
import {
  CAPTCHA_TIMEOUT_MS,
  CAPTCHA_UNSUPPORTED,
  loadChallenge,
  reportCaptchaEvent,
} from '../../services/captcha/captcha'
import type { CaptchaStatus } from '../../ui/captcha/CaptchaBlockedNotice'

export interface Captcha {
  status: CaptchaStatus
  /** For an empty element in the form, in which the challenge is shown if the person has to do something. */
  containerRef: RefObject<HTMLDivElement | null>
  /**
   * Null without a challenge, or before its answer. A token can be used only once, so the next one is requested at
   * once.
   */
  takeToken: () => string | null
  retry: () => void
}

const STATUS_AFTER = { success: 'ready', error: 'error', expired: 'loading' } as const

/** Proves to the sign-in service that a form is sent by a person. */
export function useCaptcha(): Captcha {
  const containerRef = useRef<HTMLDivElement>(null)
  const resetWidget = useRef<(() => void) | null>(null)
  const [attempt, setAttempt] = useState(1)
  const [status, setStatus] = useState<CaptchaStatus>(CAPTCHA_UNSUPPORTED ? 'unsupported' : 'loading')
  const [token, setToken] = useState<string | null>(null)

  useEffect(() => {
    if (CAPTCHA_UNSUPPORTED) return
    let isGone = false
    let removeWidget = () => {}
    const hear = (event: keyof typeof STATUS_AFTER, answer: string | null = null) => {
      if (isGone) return
      setToken(answer)
      setStatus(STATUS_AFTER[event])
      reportCaptchaEvent(event)
    }
    const render = (challenge: Awaited<ReturnType<typeof loadChallenge>>) => {
      if (isGone || !containerRef.current) return
      const widget = challenge.render(containerRef.current, {
        sitekey: CAPTCHA_SITE_KEY,
        appearance: 'interaction-only',
        retry: 'auto',
        callback: (answer) => hear('success', answer),
        'error-callback': () => hear('error'),
        'expired-callback': () => hear('expired'),
      })
      resetWidget.current = () => challenge.reset(widget)
      removeWidget = () => challenge.remove(widget)
    }
    loadChallenge({ anew: attempt > 1 })
      .then(render)
      .catch(() => {
        if (!isGone) setStatus('error')
      })
    return () => {
      isGone = true
      resetWidget.current = null
      try {
        removeWidget()
      } catch (error) {
        console.warn('[captcha] the widget could not be removed:', error)
      }
    }
  }, [attempt])

  // A form must not wait for ever, whatever keeps the challenge from answering.
  useEffect(() => {
    if (status !== 'loading') return
    const timer = setTimeout(() => setStatus('error'), CAPTCHA_TIMEOUT_MS)
    return () => clearTimeout(timer)
  }, [status])

  return {
    status,
    containerRef,
    takeToken() {
      if (token === null) return null
      setToken(null)
      setStatus('loading')
      resetWidget.current?.()
      return token
    },
    retry() {
      if (CAPTCHA_UNSUPPORTED) return
      setToken(null)
      setStatus('loading')
      setAttempt((count) => count + 1)
    },
  }
}
