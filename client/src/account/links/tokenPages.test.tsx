// @vitest-environment jsdom
import { act, render, screen } from '@testing-library/react'
import { StrictMode } from 'react'
import { BrowserRouter } from 'react-router'
import { beforeEach, expect, test, vi } from 'vitest'
import { AuthContext, GUEST } from '../../state/auth/authContext'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { NewsletterConfirmPage } from './NewsletterConfirmPage'
import { NewsletterUnsubscribePage } from './NewsletterUnsubscribePage'
import { VerifyEmailPage } from './VerifyEmailPage'

const fetched = vi.fn<typeof fetch>()

beforeEach(() => {
  fetched.mockReset()
  vi.stubGlobal('fetch', fetched)
})

/**
 * Draws the page as in development, where every effect runs twice. `visit` changes when the screens are built again.
 */
const page = (Page: () => React.ReactNode, visit = 0) => (
  <StrictMode>
    <LanguageProvider>
      <AuthContext value={GUEST}>
        <BrowserRouter>
          <Page key={visit} />
        </BrowserRouter>
      </AuthContext>
    </LanguageProvider>
  </StrictMode>
)

const answers = (status: number, body: unknown) =>
  fetched.mockImplementation(async () => new Response(JSON.stringify(body), { status }))

/** Each test opens an entry of its own in the history, as a browser does. */
const follow = (address: string) => window.history.pushState({ key: crypto.randomUUID() }, '', address)

test.each<[() => React.ReactNode, number, object, string]>([
  [VerifyEmailPage, 200, { alreadyVerified: false }, 'Address confirmed'],
  [VerifyEmailPage, 200, { alreadyVerified: true }, 'Address already confirmed'],
  [VerifyEmailPage, 400, { code: 'EMAIL_VERIFY_TOKEN_EXPIRED' }, 'Link expired'],
  [VerifyEmailPage, 400, { code: 'EMAIL_VERIFY_TOKEN_INVALID' }, 'Link no longer usable'],
  [VerifyEmailPage, 401, {}, 'That did not work'],
  [NewsletterConfirmPage, 200, { status: 'expired' }, 'Link expired'],
  [NewsletterConfirmPage, 200, { status: 'constructor' }, 'Link no longer usable'],
  [NewsletterConfirmPage, 400, {}, 'That did not work'],
  [NewsletterUnsubscribePage, 200, { status: 'already' }, 'Already unsubscribed'],
  [NewsletterUnsubscribePage, 200, {}, 'We could not read that link'],
])('%o says of an answer %i %o: %s', async (Page, status, body, heading) => {
  answers(status, body)
  follow('/link?token=once')
  render(page(Page))
  expect((await screen.findByRole('heading')).textContent).toBe(heading)
})

test('a link is followed once, leaves no token in the address, and keeps its outcome', async () => {
  answers(200, { status: 'unsubscribed', email: 'ada@example.ca' })
  follow('/link?token=once')
  const { rerender } = render(page(NewsletterUnsubscribePage))
  await screen.findByText(/ada@example\.ca/)
  expect(window.location.href).toMatch(/\/link$/)
  // Somebody signs out in another tab.
  await act(async () => rerender(page(NewsletterUnsubscribePage, 1)))
  expect(screen.getByRole('heading').textContent).toBe('You are unsubscribed')
  expect(fetched.mock.calls.map(([, request]) => request?.body)).toEqual(['{"token":"once"}'])
})

test('a link without a token sends nothing, and one without a connection can be tried again', async () => {
  follow('/link')
  const { unmount } = render(page(VerifyEmailPage))
  expect((await screen.findByRole('heading')).textContent).toBe('Link no longer usable')
  expect(fetched).not.toHaveBeenCalled()
  unmount()

  fetched.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  follow('/link?token=later')
  render(page(VerifyEmailPage))
  const button = await screen.findByRole('button', { name: 'Try again' })
  answers(200, {})
  await act(async () => button.click())
  expect((await screen.findByRole('heading')).textContent).toBe('Address confirmed')
  // Had only the answer got lost, the backend would give it again.
  const [first, second] = fetched.mock.calls.map(([, sent]) =>
    new Headers(sent?.headers).get('Idempotency-Key'),
  )
  expect(first).toBe(second)
})
