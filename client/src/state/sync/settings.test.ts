// @vitest-environment jsdom
import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest'
import { plannedApi } from '../../../test/plannedApi'
import { signedIn } from '../../../test/signedIn'
import type { AuthSession } from '../../services/auth/storedSession'
import { onWindowEvent } from '../../services/windowEvents'
import { beginSession, endSession } from '../session/steps/order'
import { refreshSettings, switchSettingsSync } from './settings'
import { isSyncOn } from './switches'

vi.mock('../../services/backend/apiFetch', async () => (await import('../../../test/plannedApi')).mockedApi)

const PULL = 'GET /sync/preferences'
const PUSH = 'POST /sync/preferences'
const FLAGS = 'POST /sync/preferences/flags'
const ACCOUNT = { theme: 'dark', language: 'en', font: 'inter', colorblind_cues: true }

const restored = vi.fn()
const stopListening = onWindowEvent('talvo-restore-theme', restored)

beforeEach(async () => {
  vi.useFakeTimers()
  localStorage.clear()
  restored.mockReset()
  plannedApi.reset()
  plannedApi.answers = { [PULL]: {}, [PUSH]: {}, [FLAGS]: {}, 'GET /sync/columns': {} }
  beginSession(signedIn().session as AuthSession)
  await vi.advanceTimersByTimeAsync(0)
  plannedApi.calls = []
})
afterEach(() => {
  void endSession('ada', 'chosen')
  vi.useRealTimers()
})

const sent = (call: string) => plannedApi.calls.filter((made) => made.call === call).map(({ json }) => json)

test('after the sync is switched on, other devices take over this one’s settings', async () => {
  localStorage.setItem('theme', 'green')
  plannedApi.answers[PULL] = ACCOUNT
  await switchSettingsSync('preferences', false)
  expect([isSyncOn('preferences'), sent(PUSH)]).toEqual([false, []])
  await switchSettingsSync('preferences', true)
  expect(sent(FLAGS)).toEqual([{ prefs_sync_enabled: false }, { prefs_sync_enabled: true }])
  expect(sent(PUSH)).toEqual([{ ...ACCOUNT, theme: 'green' }])
  expect([isSyncOn('preferences'), restored.mock.calls]).toEqual([true, []])
})

test('columns that were never arranged are not sent', async () => {
  await switchSettingsSync('columns', true)
  expect(plannedApi.namesOf()).toEqual([FLAGS])
})

test('a switch stays as it was when the account couldn’t be told', async () => {
  delete plannedApi.answers[FLAGS]
  expect(await switchSettingsSync('preferences', false)).toMatchObject({ ok: false })
  expect(isSyncOn('preferences')).toBe(true)
})

test('the switches are at most half a minute out of date, and no settings are taken over once another device has switched the sync off', async () => {
  await vi.advanceTimersByTimeAsync(20_000)
  await refreshSettings()
  expect(sent(PULL)).toHaveLength(0)
  plannedApi.answers[PULL] = { ...ACCOUNT, prefs_sync_enabled: false }
  await vi.advanceTimersByTimeAsync(10_000)
  await refreshSettings()
  expect(sent(PULL)).toHaveLength(1)
  expect([isSyncOn('preferences'), restored.mock.calls]).toEqual([false, []])
})

test('the next person’s settings are asked for at once, and again at the next visit to the page if there was no answer', async () => {
  void endSession('ada', 'chosen')
  delete plannedApi.answers[PULL]
  beginSession(signedIn('bob').session as AuthSession)
  await vi.advanceTimersByTimeAsync(0)
  expect(sent(PULL)).toHaveLength(1)
  window.dispatchEvent(new Event('focus'))
  await vi.advanceTimersByTimeAsync(0)
  expect(sent(PULL)).toHaveLength(2)
})

test('a person whose session ended gets their own settings back, not those of somebody who was here meanwhile', async () => {
  localStorage.setItem('theme', 'dark')
  plannedApi.answers[PULL] = ACCOUNT
  await switchSettingsSync('preferences', true)
  void endSession('ada', 'revoked')
  beginSession(signedIn('bob').session as AuthSession)
  localStorage.setItem('theme', 'green')
  void endSession('bob', 'chosen')
  plannedApi.calls = []

  beginSession(signedIn().session as AuthSession)
  await vi.advanceTimersByTimeAsync(0)
  expect([restored.mock.lastCall, sent(PUSH)]).toEqual([['dark'], []])
})

afterAll(stopListening)
