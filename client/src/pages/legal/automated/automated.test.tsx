// @vitest-environment jsdom
import { act, render } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { CONTACT } from '../../../data/buildSettings'
import { AuthContext, GUEST } from '../../../state/auth/authContext'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { ThemeProvider } from '../../../state/theme/ThemeProvider'
import { AutomatedDecisionsPage } from './AutomatedDecisionsPage'
import { privacyRequestMailto } from './reviewRequest'

test('a request reaches the mail program whole, in the language of the page', () => {
  const english = privacyRequestMailto('fire', false)
  expect(english).toMatch(
    /^mailto:[^ ?]+\?subject=Loi%2025%20%C2%A712\.1%20request%20%E2%80%94%20FIRE%20Prob/,
  )
  expect(english).toContain("&body=Hello%20Talvo%20privacy%20team%2C%0A%0AI'm%20exercising")
  expect(english).toMatch(/%0A%0AThank%20you\.$/)
  const french = new URL(privacyRequestMailto('drawdown', true))
  expect(french.pathname).toBe(CONTACT.privacy)
  expect(french.searchParams.get('subject')).toBe('Demande Loi 25 §12.1 — Probabilité de décaissement')
  expect(french.searchParams.get('body')).toMatch(
    /votre outil Probabilité de décaissement\.\n\n.+\n\nMerci\.$/,
  )
})

const scrollIntoView = vi.fn()
beforeEach(() => {
  vi.useFakeTimers()
  Element.prototype.scrollIntoView = function () {
    scrollIntoView(this.id)
  }
})
afterEach(() => {
  vi.useRealTimers()
  window.history.replaceState(null, '', '/')
})

test.each([
  ['#score', ['score']],
  ['#', []],
  ['#nowhere', []],
])('the address %j leads to the section that it names, once', async (fragment, reached) => {
  scrollIntoView.mockClear()
  window.history.replaceState(null, '', `/about/automated-decisions${fragment}`)
  const page = (
    <ThemeProvider>
      <LanguageProvider>
        <AuthContext value={GUEST}>
          <MemoryRouter>
            <AutomatedDecisionsPage />
          </MemoryRouter>
        </AuthContext>
      </LanguageProvider>
    </ThemeProvider>
  )
  const { rerender } = await act(async () => render(page))
  await act(() => vi.advanceTimersByTimeAsync(1000))
  rerender(page)
  await act(() => vi.advanceTimersByTimeAsync(1000))
  expect(scrollIntoView.mock.calls.flat()).toEqual(reached)
})
