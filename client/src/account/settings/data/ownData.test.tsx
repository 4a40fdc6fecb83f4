// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { signedIn } from '../../../../test/signedIn'
import { AuthContext } from '../../../state/auth/authContext'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { writeHeldManifest } from '../../../state/heldData/manifest'
import { hashUserId } from '../../../state/identity/storageIdentity'
import { currentSession } from '../../../state/session/session'
import { endSession } from '../../../state/session/steps/order'
import { toastStore } from '../../../state/toasts/toasts'
import { useAccountDeletion } from './useAccountDeletion'
import { useDataExport } from './useDataExport'

vi.mock('../../../services/auth/authClient', async () => {
  const { personHere } = await import('../../../state/session/session')
  return { authClient: async () => null, currentAccessToken: async () => personHere()?.access_token ?? null }
})

const ada = signedIn('ada')
const saved: string[] = []

const wrapper = ({ children }: { children: ReactNode }) => (
  <LanguageProvider>
    <AuthContext value={ada}>{children}</AuthContext>
  </LanguageProvider>
)

function here(person: ReturnType<typeof signedIn> | null) {
  const session = person?.session
  currentSession.set(session ? { kind: 'person', session } : { kind: 'guest' })
}

beforeEach(() => {
  localStorage.clear()
  saved.length = 0
  toastStore.set([])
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
  expect(close).not.toHaveBeenCalled()
  expect(localStorage.getItem('finance_portfolios_v1')).toBe('of ada')
})

const DELETED = { code: 'SESSION_REVOKED', details: { account_deleted: true } }

test.each([
  ['takes its own figures', answer(200), ada, ['dark', 'held for bob'], 1],
  [
    'was deleted by an earlier try, whose answer got lost',
    answer(401, DELETED),
    ada,
    ['dark', 'held for bob'],
    1,
  ],
  [
    'takes nothing of somebody who has signed in meanwhile',
    answer(200),
    signedIn('bob'),
    ['bob', 'dark', 'figures', 'held for bob'],
    0,
  ],
])('a deleted account %s', async (_, fetch, person, left, notices) => {
  const user = hashUserId('bob')
  writeHeldManifest(localStorage, { version: 1, user, at: 1, reason: 'away', keys: [] })
  localStorage.setItem('talvo_held:finance_portfolios_v1', 'held for bob')
  localStorage.setItem('theme', 'dark')
  localStorage.setItem('finance_portfolios_v1', 'figures')
  localStorage.setItem('talvo_last_user_id', person.user?.id ?? '')
  vi.stubGlobal('fetch', async () => {
    here(person)
    return fetch()
  })
  const { result } = renderHook(useAccountDeletion, { wrapper })
  const close = vi.fn()
  await act(() => result.current.deleteAccount(close))
  for (const key of ['talvo_held_meta', 'talvo_last_departure', 'language']) localStorage.removeItem(key)
  expect(new Set<string>(Object.values(localStorage))).toEqual(new Set(left))
  expect(close).toHaveBeenCalledOnce()
  expect(toastStore.get()).toHaveLength(notices)
})

test('an account isn’t deleted by a page of somebody else, who was signed in before', async () => {
  const fetched = answer(200)
  vi.stubGlobal('fetch', fetched)
  here(signedIn('bob'))
  const { result } = renderHook(useAccountDeletion, { wrapper })
  const close = vi.fn()
  await act(() => result.current.deleteAccount(close))
  expect([fetched.mock.calls, close.mock.calls]).toEqual([[], []])
  expect(toastStore.get()).toMatchObject([{ message: expect.stringContaining('was not deleted') }])
})

test('a session that ends before its account is deleted takes nothing along, and the person hears of it', async () => {
  localStorage.setItem('talvo_last_user_id', 'ada')
  localStorage.setItem('talvo-score-v1', 'of ada')
  const revoked = async () => {
    endSession('ada', 'revoked')
    return Response.json({ code: 'SESSION_REVOKED' }, { status: 401 })
  }
  vi.stubGlobal('fetch', revoked)
  const { result } = renderHook(useAccountDeletion, { wrapper })
  const close = vi.fn()
  await act(() => result.current.deleteAccount(close))
  expect(localStorage.getItem('talvo_held:talvo-score-v1')).toBe('of ada')
  expect(toastStore.get()).toMatchObject([{ message: expect.stringContaining('was not deleted') }])
  expect(close).not.toHaveBeenCalled()
})
