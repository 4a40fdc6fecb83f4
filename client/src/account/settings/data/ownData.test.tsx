// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { signedIn } from '../../../../test/signedIn'
import { AuthContext } from '../../../state/auth/authContext'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { currentSession } from '../../../state/session/session'
import { useAccountDeletion } from './useAccountDeletion'
import { useDataExport } from './useDataExport'

const ada = signedIn('ada')
const logout = vi.fn(async () => {})
const saved: string[] = []

const wrapper = ({ children }: { children: ReactNode }) => (
  <LanguageProvider>
    <AuthContext value={{ ...ada, logout }}>{children}</AuthContext>
  </LanguageProvider>
)

function here(person: ReturnType<typeof signedIn> | null) {
  const session = person?.session
  currentSession.set(session ? { kind: 'person', session } : { kind: 'guest' })
}

beforeEach(() => {
  localStorage.clear()
  saved.length = 0
  logout.mockClear()
  here(ada)
  vi.stubGlobal('URL', Object.assign(URL, { createObjectURL: () => 'blob:x', revokeObjectURL: () => {} }))
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    saved.push(this.download)
  })
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

const answer = (status: number, body: object = {}) => vi.fn(async () => Response.json(body, { status }))
const lost = vi.fn(async () => {
  throw new TypeError('Failed to fetch')
})

test.each([
  ['a file, named after the day in Greenwich', answer(200), 'Downloaded!', ['talvo-data-2027-01-01.json']],
  ['a second one within the hour', answer(429), 'You can export once an hour. Try again later.', []],
  ['a session that has ended', answer(401), 'Your session ended. Sign in again, then retry.', []],
  ['an outage', answer(500), 'The export didn’t work. Try again in a moment.', []],
  ['a lost connection', lost, 'The export didn’t work. Try again in a moment.', []],
])('an export: %s', async (_, fetch, text, files) => {
  // In Toronto the old year hasn't ended yet.
  vi.useFakeTimers({ now: Date.parse('2026-12-31T23:30:00-05:00') })
  vi.stubGlobal('fetch', fetch)
  const { result } = renderHook(useDataExport, { wrapper })
  await act(() => result.current.exportMyData())
  expect([result.current.outcome?.text, saved, result.current.isBusy]).toEqual([text, files, false])
})

test('nobody gets the export of a person who has signed out, and the button can be pressed again', async () => {
  const leaving = vi.fn(async () => {
    here(signedIn('bob'))
    return Response.json({})
  })
  vi.stubGlobal('fetch', leaving)
  const { result } = renderHook(useDataExport, { wrapper })
  await act(() => result.current.exportMyData())
  expect([saved, result.current.isBusy]).toEqual([[], false])
  here(null)
  await act(() => result.current.exportMyData())
  expect([leaving.mock.calls.length, result.current.isBusy]).toEqual([1, false])
})

test('an account that can’t be deleted says why, and everything stays', async () => {
  localStorage.setItem('language', 'fr')
  localStorage.setItem('finance_portfolios_v1', 'of ada')
  const details = { message_en: 'Not now.', message_fr: 'Pas maintenant.' }
  vi.stubGlobal('fetch', answer(409, { code: 'CONFLICT', details }))
  const { result } = renderHook(useAccountDeletion, { wrapper })
  const close = vi.fn()
  await act(() => result.current.deleteAccount(close))
  expect(result.current).toMatchObject({ error: 'Pas maintenant.', isBusy: false })
  expect([close.mock.calls.length, logout.mock.calls.length]).toEqual([0, 0])
  expect(localStorage.getItem('finance_portfolios_v1')).toBe('of ada')
})

test.each([
  ['its own figures', ada, null],
  // The session may end before the answer arrives. The figures were then put aside for the person's return.
  ['what was put aside', null, null],
  ['nothing of somebody who has signed in meanwhile', signedIn('bob'), 'figures'],
])('a deleted account takes %s', async (_, person, left) => {
  vi.stubGlobal('fetch', answer(200))
  localStorage.setItem('theme', 'dark')
  localStorage.setItem('finance_portfolios_v1', 'figures')
  const { result } = renderHook(useAccountDeletion, { wrapper })
  here(person)
  await act(() => result.current.deleteAccount(() => {}))
  expect([localStorage.getItem('finance_portfolios_v1'), localStorage.getItem('theme')]).toEqual([
    left,
    'dark',
  ])
})
