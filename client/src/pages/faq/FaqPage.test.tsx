// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { StrictMode } from 'react'
import { BrowserRouter } from 'react-router'
import { beforeEach, expect, test, vi } from 'vitest'
import { track } from '../../services/analytics/track'
import { sendWindowEvent } from '../../services/windowEvents'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { FaqPage } from './FaqPage'

vi.mock('../../services/analytics/track')
vi.mock('../frame/PublicHeader', () => ({ PublicHeader: () => null }))

const scrolledTo = vi.fn<(id: string) => void>()

beforeEach(() => {
  vi.mocked(track).mockClear()
  scrolledTo.mockClear()
  Element.prototype.scrollIntoView = function () {
    scrolledTo(this.id)
  }
})

/** Opens the page as in development, where every effect runs twice. */
async function visit(address: string) {
  window.history.pushState(null, '', address)
  await act(async () =>
    render(
      <StrictMode>
        <LanguageProvider>
          <BrowserRouter>
            <FaqPage />
          </BrowserRouter>
        </LanguageProvider>
      </StrictMode>,
    ),
  )
  await act(() => new Promise((resolve) => requestAnimationFrame(resolve)))
}

const openEntries = () => [...document.querySelectorAll('[data-open="true"]')].map(({ id }) => id)
const press = (id: string) => fireEvent.click(document.querySelector(`#${id} button`) as Element)
const sent = (event: string) => vi.mocked(track).mock.calls.filter(([name]) => name === event)

test.each([
  ['/faq#cpp-qpp-start-age', ['cpp-qpp-start-age']],
  ['/faq#cat-taxes', []],
  ['/faq', []],
])('%s opens and shows %j', async (address, entries) => {
  await visit(address)
  expect(openEntries()).toEqual(entries)
  expect(scrolledTo.mock.calls.flat()).toEqual(entries)
})

test('questions open by themselves, and each opening counts', async () => {
  await visit('/faq')
  const three = ['tfsa-contribution-limit', 'mortgage-stress-test', 'french-support']
  three.forEach(press)
  expect(openEntries()).toEqual(three)
  press('mortgage-stress-test')
  expect(openEntries()).toEqual(['tfsa-contribution-limit', 'french-support'])
  press('mortgage-stress-test')
  expect(sent('faq_question_expanded')).toHaveLength(4)
  expect(sent('faq_question_expanded').at(-1)).toEqual([
    'faq_question_expanded',
    { question_id: 'mortgage-stress-test', category: 'real-estate', language: 'en' },
  ])
})

test('in another language the same questions are open, and the visit is the same', async () => {
  await visit('/faq#tfsa-contribution-limit')
  await act(async () => sendWindowEvent('talvo-restore-language', 'fr'))
  await screen.findByRole('heading', { name: 'Questions fréquentes' })
  expect(openEntries()).toEqual(['tfsa-contribution-limit'])
  expect(sent('faq_page_opened')).toHaveLength(1)

  const [faq, crumbs] = [...document.head.querySelectorAll('script[type="application/ld+json"]')].map(
    ({ textContent }) => JSON.parse(textContent ?? ''),
  )
  expect(faq.mainEntity).toHaveLength(24)
  expect(faq.mainEntity[0].name).toMatch(/^Quel est le plafond/)
  expect(crumbs.itemListElement[0].name).toBe('Accueil')

  fireEvent.click(screen.getByRole('link', { name: /^Ouvrir le calculateur CELI/ }))
  expect(sent('faq_cta_clicked')[0]?.[1]).toEqual({
    question_id: 'tfsa-contribution-limit',
    target_tool: 'Ouvrir le calculateur CELI',
    language: 'fr',
  })
  expect(window.location.pathname).toBe('/app')
})
