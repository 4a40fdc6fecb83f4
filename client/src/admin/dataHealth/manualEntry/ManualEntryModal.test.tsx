// @vitest-environment jsdom
import { render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, test, vi } from 'vitest'
import type { DataSourceWire } from '../../../data/wire/admin/dataSources'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { ManualEntryModal } from './ManualEntryModal'

const brackets = [
  { min: 0, max: 50_000, rate: 0.1 },
  { min: 50_000, max: null, rate: 0.2 },
]
const context = {
  shape: 'brackets',
  fields: [{ sourceKey: 'tax-on', fieldName: 'TABLE' }],
  meta: { 'tax-on': { TABLE: { format: 'brackets', label: 'Table', labelFr: 'Table' } } },
  values: { 'tax-on': { TABLE: brackets } },
}

test('a typed table is sent whole or not at all, and stays after a refusal', async () => {
  Element.prototype.scrollIntoView = () => {}
  const answer = (status: number, body: unknown) => new Response(JSON.stringify(body), { status })
  const fetched = vi.fn<typeof fetch>().mockResolvedValue(answer(200, context))
  vi.stubGlobal('fetch', fetched)
  const onSaved = vi.fn()
  const source = { key: 'tax-on', label: 'Ontario', labelFr: 'Ontario' } as DataSourceWire
  render(
    <LanguageProvider>
      <ManualEntryModal source={source} onSaved={onSaved} onClose={() => {}} />
    </LanguageProvider>,
  )
  const user = userEvent.setup()
  const rate = await screen.findByLabelText<HTMLInputElement>('Table, bracket 2, rate (decimal)')
  const save = () => user.click(screen.getByRole('button', { name: 'Save as pending' }))
  const posts = () => fetched.mock.calls.filter(([, request]) => request?.method === 'POST')

  await user.clear(rate)
  await user.type(rate, 'abc')
  await save()
  expect(screen.getByRole('alert').textContent).toContain('Table, bracket 2, rate (decimal)')
  expect(posts()).toEqual([])

  await user.clear(rate)
  await user.type(rate, '0.25')
  fetched.mockResolvedValue(answer(400, { error: 'Not now' }))
  await save()
  await waitFor(() => expect(screen.getByRole('alert').textContent).toContain('tax-on: [400]'))
  expect([rate.value, onSaved.mock.calls.length]).toEqual(['0.25', 0])

  fetched.mockResolvedValue(answer(200, {}))
  await save()
  await waitFor(() => expect(onSaved).toHaveBeenCalledOnce())
  expect(JSON.parse(posts().at(-1)?.[1]?.body as string)).toEqual({
    data: { TABLE: [brackets[0], { ...brackets[1], rate: 0.25 }] },
  })
  expect([rate.value, screen.queryByRole('alert')]).toEqual(['0.25', null])
})
