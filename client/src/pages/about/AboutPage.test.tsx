// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { expect, test, vi } from 'vitest'
import { LanguageSwitch } from '../../blocks/language/LanguageSwitch'
import { track } from '../../services/analytics/track'
import { AuthContext, GUEST } from '../../state/auth/authContext'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { ThemeProvider } from '../../state/theme/ThemeProvider'
import { AboutPage } from './AboutPage'

vi.mock('../../services/analytics/track')

const schema = () =>
  [...document.head.querySelectorAll('[type="application/ld+json"]')].map(({ textContent }) => {
    const { '@type': type, name, inLanguage } = JSON.parse(textContent)
    return [type, name, inLanguage]
  })

test('a change of language reaches the figures and what search engines read, and counts as a view', async () => {
  await act(
    async () =>
      void render(
        <ThemeProvider>
          <LanguageProvider>
            <AuthContext value={GUEST}>
              <MemoryRouter initialEntries={['/about']}>
                <LanguageSwitch />
                <AboutPage />
              </MemoryRouter>
            </AuthContext>
          </LanguageProvider>
        </ThemeProvider>,
      ),
  )
  expect(screen.getByText(/abatement of 16\.5%/)).toBeTruthy()
  fireEvent.click(screen.getAllByRole('button', { name: 'FR Français' })[0] as HTMLElement)
  await screen.findByRole('heading', { level: 1, name: 'À propos de Talvo' })
  expect(document.body.textContent).toContain('abattement du Québec de 16,5\u00a0%')
  expect(schema()).toEqual([
    ['Organization', 'Talvo Finance Inc.', undefined],
    ['WebPage', 'À propos de Talvo', 'fr-CA'],
    ['BreadcrumbList', undefined, undefined],
  ])
  expect(vi.mocked(track).mock.calls.filter(([event]) => event === 'about_page_viewed')).toEqual([
    ['about_page_viewed', { language: 'en' }],
    ['about_page_viewed', { language: 'fr' }],
  ])
})
