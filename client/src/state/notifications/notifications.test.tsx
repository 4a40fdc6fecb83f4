// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { plannedApi } from '../../../test/plannedApi'
import { signedIn } from '../../../test/signedIn'
import { AuthContext, type AuthContextValue, GUEST } from '../auth/authContext'
import { useNotifications } from './useNotifications'

vi.mock('../../services/backend/apiFetch', async () => (await import('../../../test/plannedApi')).mockedApi)

const LIST = 'GET /notifications'
const notice = (id: string, read_at: string | null = null) => ({
  id,
  type: 'info',
  title_en: id,
  title_fr: id,
  body_en: '',
  body_fr: '',
  created_at: '2026-01-01T00:00:00Z',
  updated_at: '2026-01-01T00:00:00Z',
  read_at,
})
const answerWith = (...notifications: object[]) => {
  plannedApi.answers[LIST] = {
    notifications,
    unread: notifications.filter((n) => 'read_at' in n && !n.read_at).length,
  }
}
const visibility = vi.spyOn(document, 'visibilityState', 'get')

beforeEach(() => {
  vi.useFakeTimers()
  plannedApi.reset()
  visibility.mockReturnValue('visible')
})
afterEach(() => void vi.useRealTimers())

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))

async function open(person: AuthContextValue) {
  const now = { person }
  const { result, rerender } = renderHook(useNotifications, {
    wrapper: ({ children }) => <AuthContext value={now.person}>{children}</AuthContext>,
  })
  await pass(0)
  const become = async (next: AuthContextValue) => {
    now.person = next
    rerender()
    await pass(0)
  }
  return { now: () => result.current, become }
}

test('notices from before the sign-in aren’t announced; later ones are, once', async () => {
  answerWith(notice('a'))
  const page = await open(signedIn())
  expect(page.now()).toMatchObject({ unread: 1, freshIds: [], loaded: true })
  answerWith(notice('b'), notice('a'), notice('c', '2026-01-02'))
  await pass(300_000)
  expect(page.now().freshIds).toEqual(['b'])
  act(() => page.now().consumeFresh('b'))
  await pass(300_000)
  expect(page.now().freshIds).toEqual([])
  answerWith({ ...notice('newest'), created_at: '2026-01-03T00:00:00Z' }, notice('older'))
  await pass(300_000)
  expect(page.now().freshIds).toEqual(['older', 'newest'])
})

test('an answer that comes after the sign-out is shown to nobody', async () => {
  let answer = (_: unknown) => {}
  plannedApi.answers[LIST] = new Promise((resolve) => {
    answer = resolve
  })
  const page = await open(signedIn('ada'))
  await page.become(GUEST)
  answer({ notifications: [notice('for ada')], unread: 1 })
  await pass(0)
  expect(page.now()).toMatchObject({ notifications: [], unread: 0, loaded: false })
  answerWith(notice('for bob'))
  await page.become(signedIn('bob'))
  expect(page.now()).toMatchObject({ unread: 1, freshIds: [] })
})

test('a list that was asked for before a notice was read doesn’t make it unread again', async () => {
  answerWith(notice('a'))
  const page = await open(signedIn('dora'))
  const before = plannedApi.answers[LIST]
  let answer = (_: unknown) => {}
  plannedApi.answers[LIST] = new Promise((resolve) => {
    answer = resolve
  })
  act(() => void page.now().reload())
  plannedApi.answers['PATCH /notifications/a/read'] = {}
  await act(() => page.now().markRead('a'))
  answerWith(notice('a', '2026-01-02'))
  answer(before)
  await pass(0)
  expect(page.now()).toMatchObject({ unread: 0, status: 'idle', notifications: [{ read_at: '2026-01-02' }] })
})

test('a hidden page sends no requests, an open panel one each minute', async () => {
  answerWith()
  const page = await open(signedIn())
  visibility.mockReturnValue('hidden')
  await pass(900_000)
  expect(plannedApi.calls).toHaveLength(1)
  visibility.mockReturnValue('visible')
  act(() => page.now().setPanelOpen(true))
  await pass(180_000)
  expect(plannedApi.calls).toHaveLength(4)
  act(() => page.now().setPanelOpen(false))
  await pass(180_000)
  expect(plannedApi.calls).toHaveLength(4)
})

test('reading, deleting, and a deletion that the server refuses', async () => {
  answerWith(notice('a'), notice('..'), notice('c'), { id: 7 })
  const page = await open(signedIn('cleo'))
  expect(page.now().notifications).toHaveLength(3)
  await act(() => page.now().markRead('a'))
  await act(() => page.now().markRead('a'))
  expect(page.now().unread).toBe(2)
  await act(() => page.now().remove('..'))
  expect(plannedApi.namesOf()).toEqual([
    LIST,
    'PATCH /notifications/a/read',
    'DELETE /notifications/%252E%252E',
    LIST,
  ])
  act(() => page.now().markAllRead())
  act(() => page.now().markAllRead())
  expect(page.now()).toMatchObject({ unread: 0 })
  expect(plannedApi.namesOf().slice(4)).toEqual(['POST /notifications/read-all'])
})
