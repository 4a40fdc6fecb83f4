// What the sign-in service's errors mean, whichever operation met them.
import { readAuthError } from '../../accountRules/authError'

/** The sign-in service could not be asked, or had a fault of its own: nothing that was typed is to blame. */
export function outageCode(error: unknown): string | null {
  const { status, text } = readAuthError(error)
  if (status >= 500) return 'SERVICE_UNAVAILABLE'
  // Browsers word a lost connection each in their own way.
  const isLost = error instanceof Error && error.name === 'AuthRetryableFetchError'
  return isLost || text.includes('network') || text.includes('fetch') ? 'NETWORK_ERROR' : null
}

export function isRateLimited(error: unknown): boolean {
  const { code, status, text } = readAuthError(error)
  return (
    status === 429 ||
    code.startsWith('over_') ||
    text.includes('too many requests') ||
    text.includes('rate limit')
  )
}

export function isCaptchaRefusal(error: unknown): boolean {
  const { code, text } = readAuthError(error)
  return code === 'captcha_failed' || text.includes('captcha')
}
