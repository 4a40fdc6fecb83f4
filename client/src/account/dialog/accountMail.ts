import type { AuthError, GoTrueClient } from '@supabase/auth-js'
import { APP_PATH } from '../../data/paths'
import { apiFetch } from '../../services/backend/apiFetch'
import { storedLanguage } from '../../services/storage/storedLanguage'
import { authActionError } from '../../state/accountRules/actionError'
import type { AuthFailure } from '../../state/auth/authContext'
import { authFailure, catalogueFailure } from '../../state/auth/owner/failure'
import { knownAddresses } from '../../state/auth/owner/password'
import { isRateLimited, outageCode } from '../../state/auth/owner/serviceErrors'
import { signinClient } from '../../state/auth/owner/signinClient'
import { AUTH_ERROR_TEXTS } from '../../texts/accounts/authErrors'
import { DIALOG_TEXTS } from './texts'

// E-mails that somebody asks for before they are signed in. Each fails with an `AuthFailure`, and none tells whether
// the address has an account.

/** The time until another e-mail may be sent. */
export const RESEND_WAIT_MS = 45_000

export async function mailResetLink(email: string) {
  const json = { email, language: storedLanguage() }
  const answer = await apiFetch('/auth/send-reset', { method: 'POST', json, errorContext: 'auth_signin' })
  if (!answer.ok) throw authFailure(answer.error.message, answer.error.status)
}

/** The sign-in service's refusal, if any. If it can't be reached, this throws the same error as everywhere else. */
async function refusalOf(ask: (client: GoTrueClient) => Promise<{ error: AuthError | null }>) {
  const { error } = await ask(await signinClient())
  const outage = error && outageCode(error)
  if (outage) throw catalogueFailure(outage, 'auth_signin')
  return error
}

export async function mailSigninLink(email: string, captchaToken: string | null) {
  const emailRedirectTo = window.location.origin + APP_PATH
  const options = { emailRedirectTo, shouldCreateUser: false, ...(captchaToken && { captchaToken }) }
  const refusal = await refusalOf((client) => client.signInWithOtp({ email, options }))
  const result = refusal && authActionError(refusal, 'magic_link', storedLanguage())
  if (result?.kind !== 'error') return
  console.error('[magic-link]', refusal)
  throw authFailure(result.message)
}

/** For an address that was never confirmed, or that got a link to a new password in place of a confirmation. */
export async function mailConfirmation(email: string, captchaToken: string | null) {
  const options = captchaToken ? { captchaToken } : undefined
  const refusal = knownAddresses.has(email)
    ? await mailResetLink(email).catch((error: AuthFailure) => {
        if (isRateLimited(error)) return error
        throw error
      })
    : await refusalOf((client) => client.resend({ type: 'signup', email, options }))
  if (!refusal) return
  const language = storedLanguage()
  throw authFailure(
    isRateLimited(refusal) ? AUTH_ERROR_TEXTS[language].rateLimited : DIALOG_TEXTS[language].resendFailed,
  )
}
