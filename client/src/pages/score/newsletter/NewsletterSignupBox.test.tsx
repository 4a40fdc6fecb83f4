// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { signedIn } from '../../../../test/signedIn'
import { AuthContext, type AuthContextValue, GUEST } from '../../../state/auth/authContext'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { NewsletterSignupBox } from './NewsletterSignupBox'

vi.mock('../../../data/buildSettings', async (original) => ({
  ...(await original<object>()),
  CAPTCHA_SITE_KEY: 'a-site-key',
}))

/** A challenge that is solved at once, with a new token each time. */
function fakeChallenge() {
  let tokens = 0
  let answer = () => {}
  const render = (_: Element, { callback }: { callback: (token: string) => void }) => {
    answer = () => callback(`token ${++tokens}`)
    queueMicrotask(answer)
    return 'widget'
  }
  vi.stubGlobal('turnstile', { render, reset: () => queueMicrotask(answer), remove: () => {} })
}

function backend(answers: Record<string, [status: number, body: object][]>) {
  const sent: { json: unknown; authorization: string | null }[] = []
  vi.stubGlobal('fetch', async (address: string, { headers, body }: RequestInit = {}) => {
    const [status, content] = answers[address.replace(/^.*\/api/, '')]?.shift() ?? [200, {}]
    if (address.endsWith('/subscribe')) {
      sent.push({
        json: JSON.parse(body as string),
        authorization: new Headers(headers).get('Authorization'),
      })
    }
    return new Response(JSON.stringify(content), { status })
  })
  return sent
}

const screenFor = (person: AuthContextValue) => (
  <LanguageProvider>
    <AuthContext value={person}>
      <NewsletterSignupBox />
    </AuthContext>
  </LanguageProvider>
)
const subscribe = () => act(async () => fireEvent.click(screen.getByRole('button', { name: 'Subscribe' })))
const field = () => screen.getByLabelText<HTMLInputElement>('Email address')
const type = (value: string) => fireEvent.change(field(), { target: { value } })

test('a refused address is explained at its field, and the next try goes out with a new token', async () => {
  fakeChallenge()
  const sent = backend({
    '/newsletter/subscribe': [
      [400, { code: 'INVALID_EMAIL_DOMAIN' }],
      [429, { code: 'RATE_LIMITED' }],
    ],
  })
  await act(async () => void render(screenFor(GUEST)))
  type('ann@example')
  await subscribe()
  screen.getByText('Enter an email address like you@example.com.')
  expect(sent).toEqual([])

  type('ann@mailinator.com')
  await subscribe()
  screen.getByText('This looks like a temporary address. Use your main email address.')
  expect(field().getAttribute('aria-invalid')).toBe('true')
  type(' ann@example.com ')
  await subscribe()
  // The address itself isn't wrong.
  expect(field().getAttribute('aria-invalid')).toBeNull()
  await subscribe()
  screen.getByRole('heading', { name: 'Check your email' })
  const request = (email: string, turnstileToken: string) => ({
    json: { email, locale: 'en', source: 'score-page', turnstileToken },
    authorization: null,
  })
  expect(sent).toEqual([
    request('ann@mailinator.com', 'token 1'),
    request('ann@example.com', 'token 2'),
    request('ann@example.com', 'token 3'),
  ])
})

test('somebody whose session is read late finds their address, or that they are subscribed', async () => {
  fakeChallenge()
  const status = '/newsletter/subscription-status'
  backend({
    [status]: [
      [200, { subscribed: true, subscribed_at: '2026-03-05T12:00:00Z' }],
      [500, {}],
    ],
  })
  const { rerender, unmount } = render(screenFor({ ...GUEST, isLoading: true }))
  await act(async () => rerender(screenFor(signedIn())))
  screen.getByText('On the list since March 5, 2026. Unsubscribe link in every email.')
  unmount()

  await act(async () => void render(screenFor(signedIn())))
  expect(field().value).toBe('ada@example.ca')
  type('')
  expect(field().value).toBe('')
})
