import { beforeEach, expect, test, vi } from 'vitest'
import { fakeToken } from '../../../test/signedIn'
import { memoryStorage } from '../../../test/memoryStorage'
import { closestMatch } from '../../lib/closestMatch'
import { ACCEPT_ALL_CONSENT, REJECT_ALL_CONSENT, writeConsentRecord } from '../consent/consentRecord'
import { emailIfPlausible, isDisposableEmail, missingSigninFields, suggestEmailDomain } from './email'
import { evaluatePassword, passwordStrength } from './password'
import { readLastSigninMethod, rememberSigninMethod, signinMethodFromToken } from './signinMethod'
import { sanitizeUsername, validateUsername } from './username'

beforeEach(() => void vi.stubGlobal('localStorage', memoryStorage()))

test.each([
  ['  ', 'USERNAME_REQUIRED'],
  ['a@', 'USERNAME_HAS_AT'],
  [' ab ', 'USERNAME_TOO_SHORT'],
  ['a'.repeat(31), 'USERNAME_TOO_LONG'],
  ['ada roy', 'USERNAME_CHARSET'],
  [' ada.roy-1_ ', null],
  [undefined, 'USERNAME_REQUIRED'],
])('the username %o', (name, reason) => {
  expect(validateUsername(name)).toMatchObject({ reason, ok: reason === null, value: name?.trim() ?? '' })
})

test('a username made from other text', () => {
  expect(sanitizeUsername('Élise Roy')).toBe('_lise_Roy')
  expect(sanitizeUsername('ada', -1)).toBe('')
})

test('a password is as strong as it is long, and may still miss a rule', () => {
  expect([0, 7, 8, 12, 16].map((length) => passwordStrength('a'.repeat(length)))).toEqual([0, 1, 2, 3, 4])
  expect(evaluatePassword('Password1').allMet).toBe(true)
  expect(evaluatePassword('PASSWORDé1').rules.filter(({ met }) => !met)).toEqual([
    { id: 'lower', met: false },
  ])
})

test('addresses', () => {
  expect(['ada@ YOPMAIL.com ', '@', 'ada', 'ada@example.ca', '@yopmail.com'].map(isDisposableEmail)).toEqual([
    true,
    false,
    false,
    false,
    false,
  ])
  expect([' a@b ', '@b', 'a@'].map(emailIfPlausible)).toEqual(['a@b', undefined, undefined])
  expect(missingSigninFields({ identifier: '  ', password: ' ' })).toEqual(['identifier'])
  expect(closestMatch('gmial.com', ['hotmail.com', 'gmail.com'])).toEqual({ match: 'gmail.com', dist: 2 })
})

test.each([
  ['ada@gmial.com', 'ada@gmail.com'],
  [' "a@b"@Hotmail.con ', '"a@b"@hotmail.com'],
  ['ada@roy-bakery.cm', 'ada@roy-bakery.com'],
  ['ada@gmail.com', undefined],
  ['ada@roy-bakery.ca', undefined],
  ['ada@roy-bakery.quebec', undefined],
  ['ada@gmailcom', undefined],
  ['@gmial.com', undefined],
])('%s probably means %s', (typed, meant) => {
  expect(suggestEmailDomain(typed)?.full).toBe(meant)
})

test.each([
  [
    [
      { method: 'password', timestamp: 100 },
      { method: 'oauth', timestamp: 200 },
    ],
    'google',
  ],
  [['password', 'oauth'], 'password'],
  [['oauth', { method: 'otp', timestamp: 1 }], 'link'],
  [['totp', 'toString'], null],
])('a token that names %j', (amr, method) => {
  expect(signinMethodFromToken(fakeToken({ sub: 'ada', amr }))).toBe(method)
})

test('the last way to sign in is remembered with consent only', () => {
  const token = fakeToken({ sub: 'ada', amr: ['oauth'] })
  rememberSigninMethod(token)
  writeConsentRecord(ACCEPT_ALL_CONSENT, 'banner')
  expect(readLastSigninMethod()).toBeNull()
  rememberSigninMethod(token)
  expect(readLastSigninMethod()).toBe('google')
  writeConsentRecord(REJECT_ALL_CONSENT, 'banner')
  expect(readLastSigninMethod()).toBeNull()
})
