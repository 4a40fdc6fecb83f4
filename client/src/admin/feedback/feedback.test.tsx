// @vitest-environment jsdom
import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { beforeEach, expect, test, vi } from 'vitest'
import type { FeedbackRow } from '../../data/wire/admin/feedback'
import { ACCEPT_ALL_CONSENT, REJECT_ALL_CONSENT, writeConsentRecord } from '../../state/consent/consentRecord'
import { setStorageIdentity } from '../../state/identity/storageIdentity'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { readToolConfig, readToolSession, writeToolSession } from '../../state/toolStorage/toolStorage'
import { AdminFeedback } from './AdminFeedback'
import { replicateSnapshot } from './replicateSnapshot'

// Consent has to be given here, since `replicateSnapshot` stores figures only with it. Tests that
// need a refusal overwrite it.
beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
  setStorageIdentity({ kind: 'user', id: 'sam' })
  writeConsentRecord(ACCEPT_ALL_CONSENT, 'banner')
})

test('a calculator opens with the person’s figures, whatever they have sent', () => {
  // A draft of the operator's own, which must be gone afterwards.
  writeToolSession('payroll', { salary: '1' })
  // Covers each kind of value: text and a boolean are kept, a list of records becomes JSON text,
  // and an object or a list of numbers is dropped.
  replicateSnapshot('payroll', {
    salary: '90000',
    isHourly: false,
    customDeductions: [{ id: 1, label: 'Gym' }],
    province: { toString: 'ON' },
    bonus: [1, 2],
  })
  expect(readToolConfig('payroll')).toEqual({
    salary: '90000',
    isHourly: false,
    customDeductions: '[{"id":1,"label":"Gym"}]',
  })
  expect(readToolSession('payroll')).toBeNull()
})

test('what is no calculator stores nothing, and without consent the operator keeps their own figures', () => {
  // Compared with the count beforehand rather than with zero, as the setup may have stored
  // something itself.
  const before = localStorage.length
  replicateSnapshot('beta-program', { price: '1' })
  replicateSnapshot('car_autosave', { price: '1' })
  expect(localStorage.length).toBe(before)
  writeConsentRecord(REJECT_ALL_CONSENT, 'settings')
  // Written after consent is refused, so finding it again shows that the draft was neither
  // replaced nor cleared.
  writeToolSession('car', { price: '2' })
  replicateSnapshot('car', { price: '1' })
  expect(readToolSession('car')).toEqual({ price: '2' })
})

test('a list that doesn’t come isn’t an empty one', async () => {
  // jsdom has no `scrollIntoView`.
  Element.prototype.scrollIntoView = () => {}
  const user = userEvent.setup()
  const row: FeedbackRow = {
    id: '1',
    tool_key: 'car',
    message: 'Slow',
    created_at: '2026-03-05',
    status: 'new',
  }
  // Answers are queued one at a time, so each must be queued before the step that makes the
  // request.
  const fetched = vi.fn<typeof fetch>()
  vi.stubGlobal('fetch', fetched)
  // Builds a new response on each call, because a response body can be read only once.
  const fail = () => fetched.mockResolvedValueOnce(new Response('{"error":"Down"}', { status: 500 }))
  fail()
  render(
    <LanguageProvider>
      <AdminFeedback />
    </LanguageProvider>,
  )
  // Checked right after rendering, while the first request is still pending: no count may be shown
  // yet.
  expect(screen.queryByText('0 result(s)')).toBeNull()
  expect((await screen.findByRole('alert')).textContent).toContain('Down')
  // After the failure, neither the empty state nor a count of zero may appear.
  expect(screen.queryByText(/No feedback yet|0 result/)).toBeNull()
  fetched.mockResolvedValueOnce(new Response(JSON.stringify({ feedback: [row] })))
  await user.click(screen.getByRole('button', { name: 'Retry' }))
  expect(await screen.findByText('Slow')).toBeTruthy()

  // The second failure comes from a filter change, when items are already loaded.
  fail()
  await user.click(screen.getByRole('combobox', { name: 'Filter by status' }))
  await user.click(screen.getByRole('option', { name: 'Resolved' }))
  expect((await screen.findByRole('alert')).textContent).toContain('Down')
  // The earlier item stays visible next to the error.
  expect(screen.getByText('Slow')).toBeTruthy()
})
