// @vitest-environment jsdom
import { act, render, screen } from '@testing-library/react'
import { Suspense } from 'react'
import { expect, it, vi } from 'vitest'
import { LanguageProvider, useLanguage } from '../../state/language/LanguageProvider'
import { TRANSLATIONS } from '../../texts/dictionary/translations'
import { ErrorBoundary } from './ErrorBoundary'

const Debts = () => useLanguage('debt').t('debt.debtFreeIn')

it('a section whose texts couldn’t be loaded is shown after "Try again"', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const load = vi.spyOn(TRANSLATIONS.en, 'debt').mockRejectedValue(new Error('offline'))
  await act(async () =>
    render(
      <LanguageProvider>
        <Suspense>
          <ErrorBoundary variant="section">
            <Debts />
          </ErrorBoundary>
        </Suspense>
      </LanguageProvider>,
    ),
  )
  const tryAgain = await screen.findByRole('button', { name: 'Try again' })
  load.mockRestore()
  await act(async () => tryAgain.click())
  expect(await screen.findByText('Debt-free in')).toBeTruthy()
})

it('Back from a page that failed shows the page before', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  let page = 'lost'
  function Page() {
    if (page === 'lost') throw new Error('offline')
    return page
  }
  render(
    <ErrorBoundary>
      <Page />
    </ErrorBoundary>,
  )
  screen.getByRole('heading', { name: 'Something went wrong' })
  page = 'The page before'
  act(() => void window.dispatchEvent(new PopStateEvent('popstate')))
  screen.getByText('The page before')
})
