// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { plannedApi } from '../../../test/plannedApi'
import { signedIn } from '../../../test/signedIn'
import { sendWindowEvent } from '../../services/windowEvents'
import { AuthContext } from '../../state/auth/authContext'
import { useColumnSettings } from './useColumnSettings'

vi.mock('../../services/backend/apiFetch', async () => (await import('../../../test/plannedApi')).mockedApi)

const PUSH = 'POST /sync/columns'
const PULL = 'GET /sync/columns'

beforeEach(() => {
  vi.useFakeTimers()
  plannedApi.reset()
  localStorage.clear()
  localStorage.setItem('talvo_col_sync', 'true')
})
afterEach(() => void vi.useRealTimers())

async function open() {
  const person = signedIn()
  const wrapper = ({ children }: { children: ReactNode }) => (
    <AuthContext value={person}>{children}</AuthContext>
  )
  const { result } = renderHook(useColumnSettings, { wrapper })
  await act(async () => {})
  return result
}
const pushed = () =>
  plannedApi.calls
    .filter(({ call }) => call === PUSH)
    .map(({ json }) => (json as { column_preset: string }).column_preset)

test('of two choices within a second the account hears of the last', async () => {
  const columns = await open()
  act(() => columns.current.applyPreset('compact'))
  vi.advanceTimersByTime(900)
  act(() => columns.current.applyPreset('analyst'))
  vi.advanceTimersByTime(5000)
  expect(pushed()).toEqual(['analyst'])

  act(() => columns.current.applyPreset('compact'))
  localStorage.setItem('talvo_col_sync', 'false')
  vi.advanceTimersByTime(5000)
  expect(pushed()).toEqual(['analyst'])
})

test('columns from another device are taken over, never sent back, and asked for once a minute', async () => {
  plannedApi.answers[PULL] = { column_preset: 'compact', column_visibility: { value: true, price: false } }
  const columns = await open()
  expect(columns.current.settings).toMatchObject({ preset: 'compact', visibility: { price: false } })
  expect((await open()).current.settings.preset).toBe('compact')
  act(() =>
    sendWindowEvent('talvo-restore-columns', { column_preset: 'analyst', columns_sync_enabled: false }),
  )
  expect(columns.current.settings.preset).toBe('compact')
  act(() => sendWindowEvent('talvo-restore-columns', { column_preset: 'analyst' }))
  expect(columns.current.settings.preset).toBe('analyst')
  vi.advanceTimersByTime(5000)
  expect(plannedApi.namesOf()).toEqual([PULL])
})
