// @vitest-environment jsdom
import { act, fireEvent, render, screen, within } from '@testing-library/react'
import { StrictMode, Suspense } from 'react'
import { MemoryRouter, Route, Routes } from 'react-router'
import { beforeEach, expect, test, vi } from 'vitest'
import { track } from '../../services/analytics/track'
import { sendWindowEvent } from '../../services/windowEvents'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { categorize } from './categories'
import { GuidePage } from './GuidePage'
import { GuidesIndexPage } from './GuidesIndexPage'

vi.mock('../../services/analytics/track')
vi.mock('../frame/PublicHeader', () => ({ PublicHeader: () => null }))

beforeEach(() => {
  localStorage.clear()
  vi.mocked(track).mockClear()
})

/**
 * Opens a page as in development, where every effect runs twice. The page's frame appears before its own code is
 * loaded.
 */
const visit = (address: string) =>
  act(async () =>
    render(
      <StrictMode>
        <LanguageProvider>
          <Suspense>
            <MemoryRouter initialEntries={[address]}>
              <Routes>
                <Route path="/guides" element={<GuidesIndexPage />} />
                <Route path="/guides/:slug" element={<GuidePage />} />
                <Route path="/app" element="The application" />
              </Routes>
            </MemoryRouter>
          </Suspense>
        </LanguageProvider>
      </StrictMode>,
    ),
  )

const sent = (event: string) =>
  vi.mocked(track).mock.calls.flatMap(([name, properties]) => (name === event ? [properties] : []))

const schema = () =>
  [...document.head.querySelectorAll('[type="application/ld+json"]')].map(({ textContent }) =>
    JSON.parse(textContent ?? ''),
  )

test('a guide leads to its calculator, and speaks both languages to readers and search engines', async () => {
  await visit('/guides/tfsa-contribution-room')
  await screen.findByRole('heading', { level: 1, name: 'How much can you put into a TFSA in 2026?' })
  expect(document.title).toMatch(/^TFSA Contribution Room 2026.* \| Talvo$/)
  expect(schema().map((entry) => entry['@type'])).toEqual(['Article', 'BreadcrumbList', 'FAQPage'])
  expect(schema()[1].itemListElement).toHaveLength(3)

  await act(async () => sendWindowEvent('talvo-restore-language', 'fr'))
  const byline = await screen.findByRole('group', { name: 'À propos du guide' })
  expect(byline.textContent).toBe('Par l’équipe TalvoMis à jour le 20 mai 2026')
  expect(schema()[0]).toMatchObject({ inLanguage: 'fr-CA', datePublished: '2026-05-20' })
  expect(sent('guide_viewed')).toEqual([
    { slug: 'tfsa-contribution-room', language: 'en' },
    { slug: 'tfsa-contribution-room', language: 'fr' },
  ])

  fireEvent.click(screen.getByRole('link', { name: /^Ouvrir l’outil Comptes enregistrés/ }))
  expect(sent('guide_cta_click')).toEqual([{ slug: 'tfsa-contribution-room', tool: 'tfsa' }])
  expect(screen.getByText('The application')).toBeTruthy()
})

test.each([
  [
    'capital-gains-investment-property-canada',
    'Published May 22, 2026Updated July 2, 2026',
    'May 22, 2026',
    1,
  ],
  ['mortgage-affordability-canada', 'Updated May 22, 2026', 'May 22, 2026', 2],
  ['cpp-oas-when-to-start-canada', 'Updated October 4, 2026', 'January 1, 2026', 1],
])('%s says when it was written and when its figures were checked', async (slug, dates, verified, groups) => {
  await visit(`/guides/${slug}`)
  const byline = await screen.findByRole('group', { name: 'Guide meta' })
  expect(byline.textContent).toBe(`By the Talvo team${dates}`)
  const section = screen.getByRole('region', { name: 'Figures verification' })
  expect(section.textContent).toContain(`Key figures verified on ${verified} against official sources:`)
  expect(within(section).getAllByRole('link', { name: 'view source' })).toHaveLength(groups)
  expect(screen.queryByRole('region', { name: 'Official sources' })).toBeNull()
})

test.each(['nothing', 'constructor'])('/guides/%s is no guide', async (slug) => {
  await visit(`/guides/${slug}`)
  expect(screen.getByText(/This guide is gone\./)).toBeTruthy()
  expect(sent('guide_viewed')).toEqual([])
})

test('the index has every guide once, and search engines their list in the order of the library', async () => {
  await visit('/guides')
  const sections = screen.getAllByRole('region').map((section) => within(section).getAllByRole('link').length)
  expect(sections).toEqual([4, 4, 3, 3, 2])
  expect(schema()[1].itemListElement.map(({ position }: { position: number }) => position)).toHaveLength(16)
  expect(sent('guides_index_viewed')).toEqual([{ language: 'en' }])
})

test('a category without guides goes, and a guide without a category comes last', () => {
  const first = [
    'tfsa-contribution-room',
    'rrsp-vs-tfsa-vs-fhsa',
    'fhsa-first-home-savings-account',
    'hbp-rrsp-home-buyers-plan-canada',
  ] as const
  expect(categorize(first).map(({ name, slugs }) => [name.en, slugs.length])).toEqual([
    ['Registered accounts', 3],
    ['More guides', 1],
  ])
})
