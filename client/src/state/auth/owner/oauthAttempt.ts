import { trackIfActive } from '../../../services/analytics/track'
import { SIGNIN_PLATFORM } from '../../../services/auth/signinHost'
import { setAccountState } from '../accountState'
import type { OAuthProvider } from '../authContext'

// The sign-in through another provider that is going on, from the click to its end. The statistics count how each one
// ends. There is only one at a time.

type Mechanism = 'popup' | 'browser' | 'custom-tab' | 'web-redirect'
type Outcome = 'success' | 'failed' | 'abandoned' | 'cancelled'

interface Attempt {
  provider: OAuthProvider
  /** How the provider's page was opened; null until then. */
  mechanism: Mechanism | null
  startedAt: number
  /** Whether the phone app was opened again from the provider's page. */
  hasReturned?: boolean
}

let attempt: Attempt | null = null

export const attemptMechanism = () => attempt?.mechanism ?? null

export const hasReturned = () => attempt?.hasReturned === true

export function markReturned() {
  if (attempt) attempt.hasReturned = true
}

/** Returns false while another sign-in is going on. */
export function beginAttempt(provider: OAuthProvider): boolean {
  if (attempt) return false
  attempt = { provider, mechanism: null, startedAt: Date.now() }
  return true
}

export function markOpened(mechanism: Mechanism) {
  if (!attempt) return
  attempt.mechanism = mechanism
  const { provider } = attempt
  setAccountState({ oauthPending: { provider, via: mechanism === 'popup' ? 'popup' : 'browser' } })
  trackIfActive('oauth_open', { platform: SIGNIN_PLATFORM, provider, mechanism })
}

export function finishAttempt(
  outcome: Outcome,
  { reason, backUsed }: { reason?: string; backUsed?: boolean } = {},
) {
  if (!attempt) return
  const { provider, mechanism, startedAt } = attempt
  attempt = null
  setAccountState({ oauthPending: null })
  if (!mechanism) return
  trackIfActive('oauth_result', {
    platform: SIGNIN_PLATFORM,
    provider,
    mechanism,
    outcome,
    ...(reason !== undefined && { reason }),
    ...(backUsed !== undefined && { back_used: backUsed }),
    ms: Date.now() - startedAt,
  })
}
