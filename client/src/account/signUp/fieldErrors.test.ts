import { expect, test } from 'vitest'
import { signupFieldErrors } from './fieldErrors'

const RIGHT = { email: ' ada@example.ca ', username: 'ada', password: 'Password1', hasAgreed: true }

test.each([
  [{}, {}],
  [
    { email: ' ', username: ' ', password: '', hasAgreed: false },
    {
      email: 'Enter your email address.',
      username: 'Pick a username.',
      password: 'Create a password.',
      terms: 'To create your account, accept the terms first.',
    },
  ],
  [
    { email: 'ada@example', username: 'ad', password: 'password1' },
    { email: /looks incomplete/, username: /at least 3/, password: /too weak/ },
  ],
  [{ email: 'ada@mailinator.com' }, { email: /permanent/ }],
])('%j is refused for %j', (typed, wrong: Record<string, string | RegExp>) => {
  const errors = Object.entries(signupFieldErrors({ ...RIGHT, ...typed }, 'en'))
  for (const [field, message] of errors) expect(message, field).toMatch(wrong[field] ?? /^$/)
})
