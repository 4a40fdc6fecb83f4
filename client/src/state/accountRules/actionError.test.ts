import { expect, test } from 'vitest'
import { AUTH_ERROR_TEXTS } from '../../texts/accounts/authErrors'
import { authActionError } from './actionError'

const { en } = AUTH_ERROR_TEXTS

test.each([
  ['a new address that is somebody else’s', 'email_change', { code: 'email_exists' }, null],
  [
    'the same, from a service without codes',
    'email_change',
    { message: 'Has already been registered' },
    null,
  ],
  ['an address without a mailbox', 'email_change', { code: 'email_address_invalid' }, en.invalidEmail],
  ['a link for a stranger', 'magic_link', { message: 'Signups not allowed for otp' }, null],
  ['many links to one address', 'magic_link', { code: 'over_email_send_rate_limit', status: 429 }, null],
  ['many changes', 'email_change', { code: 'over_email_send_rate_limit' }, en.rateLimited],
  ['a robot', 'magic_link', { message: 'Captcha protection: request disallowed' }, en.captchaFailed],
  ['an old session', 'mfa_enroll', { code: 'session_not_found', status: 403 }, en.sessionEnded],
  ['a password alone', 'mfa_unenroll', { code: 'insufficient_aal' }, en.mfaUnenrollNeedsCode],
  ['no answer at all', 'mfa_unenroll', undefined, en.mfaUnenrollFailed],
] as const)('%s', (_, action, error, message) => {
  expect(authActionError(error, action, 'en')).toEqual(
    message ? { kind: 'error', message } : { kind: 'neutral' },
  )
})
