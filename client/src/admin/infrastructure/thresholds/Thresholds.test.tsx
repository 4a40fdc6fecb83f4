// @vitest-environment jsdom
import { act, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { readPct } from './readPct'
import { Thresholds } from './Thresholds'

const FIRST = { service_key: 'db', label_en: 'Database', label_fr: 'Base', warning_pct: 80, critical_pct: 90 }

/** Opens a field whose requests are answered only when the test says so. */
async function openField() {
  const waiting: ((answer: Response) => void)[] = []
  const fetched = vi.fn<typeof fetch>(() => new Promise((resolve) => void waiting.push(resolve)))
  vi.stubGlobal('fetch', fetched)
  function Tab() {
    const [row, setRow] = useState(FIRST)
    return <Thresholds rows={[row]} onSaved={(_, saved) => setRow((now) => ({ ...now, ...saved }))} />
  }
  render(<Tab />, { wrapper: LanguageProvider })
  const user = userEvent.setup()
  await user.click(screen.getByRole('button', { name: 'Alert Thresholds' }))
  const field = screen.getByRole<HTMLInputElement>('textbox', { name: /Warn/ })
  return {
    user,
    field,
    async type(text: string, end = '{Tab}') {
      await user.clear(field)
      await user.type(field, text + end)
    },
    sent: () => fetched.mock.calls.map(([, request]) => request?.body),
    answer: (status = 200) => act(async () => waiting.shift()?.(new Response('{}', { status }))),
  }
}

test('a threshold is sent once it is typed, and stays to be sent again if that failed', async () => {
  const { user, field, type, sent, answer } = await openField()
  await type('85', '{Enter}{Tab}')
  expect(sent()).toEqual(['{"warning_pct":85}'])
  await answer()
  for (const text of ['150', '', '85']) await type(text)
  expect([field.value, sent().length]).toEqual(['85', 1])

  await type('60')
  expect(field.value).toBe('60')
  await answer(500)
  expect([field.value, screen.queryAllByText(/not saved/).length]).toEqual(['60', 1])
  await user.type(field, '{Enter}')
  await answer()
  expect([field.value, sent().length, screen.queryByText(/not saved/)]).toEqual(['60', 3, null])
})

test('the last of several thresholds counts, however slow the first one is', async () => {
  const { field, type, sent, answer } = await openField()
  await type('70')
  await type('75')
  await type('78')
  expect(sent()).toEqual(['{"warning_pct":70}'])
  await answer()
  expect([field.value, sent().slice(1)]).toEqual(['78', ['{"warning_pct":78}']])
  await answer()
  expect(field.value).toBe('78')
})

test.each([
  ['8.5', 8],
  ['0', 0],
  ['100', 100],
  ['101', null],
  ['', null],
])('"%s" is a threshold of %s', (typed, pct) => {
  expect(readPct(typed)).toBe(pct)
})
