// @vitest-environment jsdom
import { act, render } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { expect, test, vi } from 'vitest'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { PrivacyPolicyPage } from './PrivacyPolicyPage'
import { TermsOfUsePage } from './TermsOfUsePage'

vi.mock('../frame/PublicHeader', () => ({ PublicHeader: () => null }))

const PAGES = { '/privacy': PrivacyPolicyPage, '/terms': TermsOfUsePage }

const PRIVACY_NUMBERS = '1. 2. 2.1 2.2 2.3 2.4 2.5 2.6 2.7 3. 4. 4.1 5. 6. 7. 8. 9. 10. 11.'
const TERMS_NUMBERS = '1. 2. 3. 3a. 4. 5. 6. 7. 8. 9. 10. 11. 12. 13. 14. 15. 16. 17.'
/** The links in their order. A name alone stands for a mail link. */
const PRIVACY_LINKS =
  'privacy privacy /cookies /cookies privacy /about/automated-decisions privacy privacy privacy support /terms'
const TERMS_LINKS = 'legal legal support /privacy'

test.each([
  ['/privacy', 'en', PRIVACY_NUMBERS, PRIVACY_LINKS, 'Last updated: December 2026'],
  ['/privacy', 'fr', PRIVACY_NUMBERS, PRIVACY_LINKS, 'Dernière mise à jour\u00a0: décembre 2026'],
  ['/terms', 'en', TERMS_NUMBERS, TERMS_LINKS, 'Last updated: December 2026'],
  ['/terms', 'fr', TERMS_NUMBERS, TERMS_LINKS, 'Dernière mise à jour\u00a0: décembre 2026'],
] as const)('%s in "%s" has all its sections and links', async (path, language, numbers, links, date) => {
  localStorage.setItem('language', language)
  const Page = PAGES[path]
  const { container } = await act(async () =>
    render(
      <LanguageProvider>
        <MemoryRouter>
          <Page />
        </MemoryRouter>
      </LanguageProvider>,
    ),
  )
  const headings = [...container.querySelectorAll('h2, h3')].map(({ textContent }) => textContent)
  expect(headings.map((heading) => heading.split(' ')[0]).join(' ')).toBe(numbers)
  const addresses = [...container.querySelectorAll('a')].map((link) => link.getAttribute('href'))
  const names = addresses.map((address) => address?.replace(/^mailto:(\w+)@example\.com$/, '$1'))
  expect(names.join(' ')).toBe(links)
  expect(container.textContent).toContain(date)
  // A mark without its other half would be read as text.
  expect(container.textContent).not.toMatch(/[*`[\]]/)
})
