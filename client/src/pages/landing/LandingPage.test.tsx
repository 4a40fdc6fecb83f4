// @vitest-environment jsdom
import { act, fireEvent, render, screen, within } from '@testing-library/react'
import { StrictMode } from 'react'
import { MemoryRouter, useLocation } from 'react-router'
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { AuthContext, GUEST } from '../../state/auth/authContext'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { ThemeProvider } from '../../state/theme/ThemeProvider'
import { scrollToElement } from '../../ui/overlay/scroll'
import { LandingPage } from './LandingPage'

vi.mock('../../ui/overlay/scroll')

// Loaded beforehand: on a busy machine, this code can take longer than a test waits for a heading.
beforeAll(async () => {
  await import('./sections/Sections')
}, 60_000)
beforeEach(() => vi.mocked(scrollToElement).mockClear())

const Place = () => <output aria-label="place">{JSON.stringify(useLocation())}</output>
const place = () => JSON.parse(screen.getByLabelText('place').textContent ?? '')

async function show(state?: unknown) {
  const page = (
    <StrictMode>
      <ThemeProvider>
        <LanguageProvider>
          <AuthContext value={GUEST}>
            <MemoryRouter initialEntries={[{ pathname: '/', state }]}>
              <LandingPage />
              <Place />
            </MemoryRouter>
          </AuthContext>
        </LanguageProvider>
      </ThemeProvider>
    </StrictMode>
  )
  await act(async () => void render(page))
  await screen.findByRole('heading', { name: 'Give it a shot' }, { timeout: 10_000 })
}

test('a visitor who was sent to a section gets there once, and a reload stays where it is', async () => {
  await show({ scrollTo: 'download' })
  await vi.waitFor(() => expect(scrollToElement).toHaveBeenCalled())
  expect(place().state).toBeNull()
  await new Promise((resolve) => setTimeout(resolve, 200))
  expect(vi.mocked(scrollToElement).mock.calls).toEqual([[document.getElementById('download'), 60]])
})

test.each([
  ['FHSA Calculator', '/app', '?tool=registered'],
  ['Goal & Net Worth', '/app', '?tool=goal'],
  ['Portfolio Tracker', '/app', ''],
])('the chip %s leads a guest to %s%s, once the list is open', async (name, pathname, search) => {
  await show()
  const toggle = screen.getByRole('button', { name: /^All 16 tools/ })
  const list = document.getElementById('lp-tool-chips') as HTMLElement
  expect(list.hasAttribute('inert')).toBe(true)
  fireEvent.click(toggle)
  expect(list.hasAttribute('inert')).toBe(false)
  fireEvent.click(within(list).getByText(name))
  expect(place()).toMatchObject({ pathname, search })
})

test('one answer is open at a time', async () => {
  await show()
  const answers = () => screen.getAllByRole('button', { expanded: true }).map((button) => button.textContent)
  fireEvent.click(screen.getByRole('button', { name: 'What is the FHSA?' }))
  expect(screen.getByText(/\$8,000 a year, up to \$40,000/)).toBeTruthy()
  fireEvent.click(screen.getByRole('button', { name: 'Does Talvo speak French?' }))
  expect(answers()).toEqual(['Does Talvo speak French?'])
})
