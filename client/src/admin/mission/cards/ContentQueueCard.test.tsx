// @vitest-environment jsdom
import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { ContentQueueCard } from './ContentQueueCard'

test('a double click sends one newsletter, not the next one too', async () => {
  const items = ['Ash', 'Birch'].map((title) => ({ id: title, title, kind: 'newsletter', status: 'draft' }))
  vi.stubGlobal('fetch', async () => Response.json({ items, total: 2 }))
  render(
    <LanguageProvider>
      <ContentQueueCard />
    </LanguageProvider>,
  )
  const first = () => screen.getAllByRole('button', { name: 'Send' })[0] as HTMLButtonElement
  await screen.findByTitle('Ash')
  fireEvent.click(first(), { detail: 1 })
  await waitFor(() => expect(screen.queryByTitle('Ash')).toBeNull())
  fireEvent.click(first(), { detail: 2 })
  expect(first().disabled).toBe(false)
})
