// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { Link, MemoryRouter, useNavigate } from 'react-router'
import { expect, test, vi } from 'vitest'
import { AuthContext, GUEST } from '../state/auth/authContext'
import { LanguageProvider } from '../state/language/LanguageProvider'
import { ThemeProvider } from '../state/theme/ThemeProvider'
import { AppRoutes } from './AppRoutes'

function BackButton() {
  const navigate = useNavigate()
  return (
    <button type="button" onClick={() => void navigate(-1)}>
      Back
    </button>
  )
}

test('a link from far down a page opens the next one at its top, and Back returns to the same place', async () => {
  vi.spyOn(window, 'scrollTo').mockImplementation(() => {})
  await act(
    async () =>
      void render(
        <ThemeProvider>
          <LanguageProvider>
            <AuthContext value={GUEST}>
              <MemoryRouter initialEntries={['/about']}>
                <Link to="/nowhere">Go on</Link>
                <BackButton />
                <AppRoutes />
              </MemoryRouter>
            </AuthContext>
          </LanguageProvider>
        </ThemeProvider>,
      ),
  )
  await screen.findByRole('heading', { name: 'About Talvo' })
  document.documentElement.scrollTop = 900
  fireEvent.scroll(document)
  fireEvent.click(screen.getByRole('link', { name: 'Go on' }))
  await screen.findByRole('heading', { name: 'Nothing here.' })
  expect(document.documentElement.scrollTop).toBe(0)
  fireEvent.scroll(document)
  fireEvent.click(screen.getByRole('button', { name: 'Back' }))
  await screen.findByRole('heading', { name: 'About Talvo' })
  expect(document.documentElement.scrollTop).toBe(900)
})
