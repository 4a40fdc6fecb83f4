// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { plannedApi } from '../../../test/plannedApi'
import { signedIn } from '../../../test/signedIn'
import type { AuthSession } from '../../services/auth/storedSession'
import { sendWindowEvent } from '../../services/windowEvents'
import { AuthContext } from '../../state/auth/authContext'
import { beginSession, endSession } from '../../state/session/steps/order'
import { useColumnSettings } from './useColumnSettings'

vi.mock('../../services/backend/apiFetch', async () => (await import('../../../test/plannedApi')).mockedApi)

const PUSH = 'POST /sync/columns'
const PULL = 'GET /sync/columns'

beforeEach(() => {
  vi.useFakeTimers()
  void endSession('ada', 'chosen')
  localStorage.clear()
  plannedApi.reset()
  plannedApi.answers = { [PULL]: {}, [PUSH]: {} }
})
afterEach(() => void vi.useRealTimers())

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))

async function open() {
  const person = signedIn()
  const wrapper = ({ children }: { children: ReactNode }) => (
    <AuthContext value={person}>{children}</AuthContext>
  )
  const { result } = renderHook(useColumnSettings, { wrapper })
  act(() => beginSession(person.session as AuthSession))
  await pass(0)
  return result
}
const pushed = () =>
  plannedApi.calls
    .filter(({ call }) => call === PUSH)
    .map(({ json }) => (json as { column_preset: string }).column_preset)

test('of two choices within a moment the account hears of the last, and of none once it is switched off', async () => {
  const columns = await open()
  act(() => columns.current.applyPreset('compact'))
  await pass(700)
  act(() => columns.current.applyPreset('analyst'))
  await pass(5000)
  expect(pushed()).toEqual(['analyst'])

  plannedApi.answers[PULL] = { columns_sync_enabled: false }
  act(() => columns.current.applyPreset('compact'))
  await pass(5000)
  expect(pushed()).toEqual(['analyst'])
})

test('columns from another device are taken over, and never sent back', async () => {
  plannedApi.answers[PULL] = { column_preset: 'compact', column_visibility: { value: true, price: false } }
  const columns = await open()
  expect(columns.current.settings).toMatchObject({ preset: 'compact', visibility: { price: false } })
  act(() => sendWindowEvent('talvo-restore-columns', { column_preset: 'analyst' }))
  expect(columns.current.settings.preset).toBe('analyst')
  await pass(5000)
  expect(pushed()).toEqual([])
})

test('a choice made without a connection outlives what the account still has, until it can be sent', async () => {
  plannedApi.answers[PULL] = { column_preset: 'standard' }
  const first = await open()
  delete plannedApi.answers[PULL]
  act(() => first.current.applyPreset('analyst'))
  await pass(5000)
  plannedApi.answers[PULL] = { column_preset: 'standard' }
  const next = await open()
  expect(next.current.settings.preset).toBe('analyst')
  expect(pushed()).toEqual(['analyst'])
})
