// @vitest-environment jsdom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ACCEPT_ALL_CONSENT, REJECT_ALL_CONSENT, writeConsentRecord } from '../consent/consentRecord'
import { setStorageIdentity } from '../identity/storageIdentity'
import { takeGuestForms } from './guestForms'
import {
  clearToolAutosave,
  isToolAutosaveOn,
  readToolConfig,
  readTabForm,
  readToolSession,
  setToolAutosave,
  writeToolConfig,
  writeToolSession,
} from './toolStorage'

const DAY_MS = 86_400_000

beforeEach(() => {
  vi.useFakeTimers({ now: 1_780_000_000_000 })
  localStorage.clear()
  sessionStorage.clear()
  setStorageIdentity({ kind: 'guest' })
  writeConsentRecord(ACCEPT_ALL_CONSENT, 'banner')
})
afterEach(() => void vi.useRealTimers())

test('a guest’s form is kept for a day, a person’s for a year', () => {
  writeToolConfig('car', { price: '30000' })
  vi.advanceTimersByTime(DAY_MS)
  expect(readToolConfig('car')).toEqual({ price: '30000' })
  vi.advanceTimersByTime(1)
  expect(readToolConfig('car')).toBeNull()
  expect(localStorage.getItem('tool_guest_car')).toBeNull()

  setStorageIdentity({ kind: 'user', id: 'ada' })
  writeToolConfig('car', { price: '1' })
  vi.advanceTimersByTime(25 * 3_600_000)
  expect(readToolConfig('car')).toEqual({ price: '1' })
})

test('nothing is stored until it is known who is here, and no form without consent', () => {
  writeConsentRecord(REJECT_ALL_CONSENT, 'settings')
  writeToolConfig('car', { price: '1' })
  writeToolSession('car', { price: '2' })
  setToolAutosave('car', false)
  expect([readToolConfig('car'), readToolSession('car'), isToolAutosaveOn('car')]).toEqual([
    null,
    { price: '2' },
    false,
  ])
  setStorageIdentity({ kind: 'unresolved' })
  writeToolSession('car', { price: '3' })
  expect([readToolSession('car'), isToolAutosaveOn('car')]).toEqual([null, true])
})

test('a tab that gets the release before this one, or the next, still has its form', () => {
  writeToolSession('car', { price: '2' })
  expect(JSON.parse(sessionStorage.getItem('toolsess_guest_car') ?? '')).toMatchObject({ price: '2' })
  sessionStorage.setItem('toolsess_guest_car', '{"price":"3"}')
  expect(readTabForm('car')?.record).toEqual({ price: '3' })
})

test.each([
  ['another version', '{"v":2,"ts":1780000000000,"d":{}}', true],
  ['no time', '{"v":1,"ts":"now","d":{}}', true],
  ['no form', '{"v":1,"ts":1780000000000,"d":"x"}', true],
  ['half a text', '{"v":1,', false],
])('a damaged form is ignored: %s', (_, text, isRemoved) => {
  localStorage.setItem('tool_guest_car', text)
  expect(readToolConfig('car')).toBeNull()
  expect(localStorage.getItem('tool_guest_car') === null).toBe(isRemoved)
})

test('removing the autosave setting leaves the form', () => {
  writeToolConfig('car', { price: '1' })
  setToolAutosave('car', false)
  clearToolAutosave('car')
  expect([isToolAutosaveOn('car'), readToolConfig('car')]).toEqual([true, { price: '1' }])
})

test('a guest who signs in keeps their forms, except where the account already has one', () => {
  const ada = { kind: 'user', id: 'ada' } as const
  setStorageIdentity(ada)
  writeToolConfig('car', { price: 'of the account' })
  setStorageIdentity({ kind: 'guest' })
  writeToolConfig('fire', { age: 'a day ago' })
  vi.advanceTimersByTime(DAY_MS + 1)
  for (const tool of ['car', 'debt', 'budget']) {
    writeToolConfig(tool, { from: 'guest' })
    writeToolSession(tool, { from: 'first tab' })
  }
  setToolAutosave('debt', false)
  takeGuestForms('ada', 'first')

  // Another tab has its own copies.
  sessionStorage.clear()
  for (const tool of ['car', 'debt']) writeToolSession(tool, { from: 'second tab' })
  takeGuestForms('ada', 'first')
  const left = [localStorage, sessionStorage].flatMap((storage) => Object.keys(storage))
  expect(left.filter((key) => key.includes('guest'))).toEqual([])

  setStorageIdentity(ada)
  const read = (tool: string) => [readToolConfig(tool), readToolSession(tool)]
  expect(['car', 'debt', 'budget', 'fire'].map(read)).toEqual([
    [{ price: 'of the account' }, null],
    [{ from: 'guest' }, { from: 'second tab' }],
    [{ from: 'guest' }, null],
    [null, null],
  ])
  expect(isToolAutosaveOn('debt')).toBe(false)

  // At the next sign-in, the account already has this form.
  sessionStorage.clear()
  setStorageIdentity({ kind: 'guest' })
  writeToolSession('debt', { from: 'later' })
  takeGuestForms('ada', 'second')
  setStorageIdentity(ada)
  expect(read('debt')).toEqual([{ from: 'guest' }, null])
})

test.each([
  ['comes along', () => {}, '30000'],
  ['stays in its tab if auto-save is off', () => setToolAutosave('car', false), undefined],
  ['stays in its tab without consent', () => writeConsentRecord(REJECT_ALL_CONSENT, 'banner'), undefined],
])('what a tab has shown for days when its guest signs up %s', (_, prepare, price) => {
  writeToolConfig('car', { price: '30000' })
  writeToolSession('car', { price: '30000' })
  prepare()
  vi.advanceTimersByTime(2 * DAY_MS)
  takeGuestForms('ada', 'first')
  setStorageIdentity({ kind: 'user', id: 'ada' })
  expect([readToolConfig('car')?.price, readToolSession('car')?.price]).toEqual([price, '30000'])
})
