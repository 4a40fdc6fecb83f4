// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { BrowserRouter } from 'react-router'
import { expect, test, vi } from 'vitest'
import { LanguageSwitch } from '../../blocks/language/LanguageSwitch'
import { track } from '../../services/analytics/track'
import { AuthContext, GUEST } from '../../state/auth/authContext'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { ThemeProvider } from '../../state/theme/ThemeProvider'
import { segmentOf } from './missedAddress'
import { NotFoundPage } from './NotFoundPage'

vi.mock('../../services/analytics/track')

test.each([
  ['/Foo%20Bar/baz?x=1', 'Foo Bar'],
  ['/%E0%A4%A/more', '%E0%A4%A'],
  [`/${'a'.repeat(100)}`, 'a'.repeat(40)],
  ['/?next=/secret', ''],
  ['/old#part', 'old'],
])('%s is reported as "%s"', (path, segment) => expect(segmentOf(path)).toBe(segment))

test('a miss is reported once, and the way on in the language of the moment', async () => {
  window.history.replaceState(null, '', '/Foo%20Bar/baz?x=1')
  await act(
    async () =>
      void render(
        <ThemeProvider>
          <LanguageProvider>
            <AuthContext value={GUEST}>
              <BrowserRouter>
                <LanguageSwitch />
                <NotFoundPage />
              </BrowserRouter>
            </AuthContext>
          </LanguageProvider>
        </ThemeProvider>,
      ),
  )
  fireEvent.click(screen.getAllByRole('button', { name: 'FR Français' })[0] as HTMLElement)
  const exit = await screen.findByRole('link', { name: 'Les guides' })
  exit.addEventListener('click', (event) => event.preventDefault())
  fireEvent.click(exit)
  const miss = { segment: 'Foo Bar', referrer_host: '', language: 'en', variant: 'default' }
  expect(vi.mocked(track).mock.calls.filter(([event]) => event.startsWith('page_'))).toEqual([
    ['page_not_found', miss],
    ['page_not_found_exit', { target: 'guides', language: 'fr' }],
  ])
})
