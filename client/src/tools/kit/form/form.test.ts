// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
import { ACCEPT_ALL_CONSENT, writeConsentRecord } from '../../../state/consent/consentRecord'
import { setStorageIdentity } from '../../../state/identity/storageIdentity'
import {
  readToolConfig,
  readToolSession,
  writeToolConfig,
  writeToolSession,
} from '../../../state/toolStorage/toolStorage'
import { changedFieldKeys, completionThreshold } from './completion'
import { choice, entry, initialValues } from './fields'
import { createFormSaver } from './formSaver'
import { openForm } from './openForm'
import { type Unit, unitFieldDisplay, unitValuePair } from './unitValue'

const FORM = { amount: entry('10'), mode: choice(['monthly', 'yearly'], 'yearly') }
const DEFAULTS = initialValues(FORM)
const OFF = { isAutoSaveOn: false }

beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
  setStorageIdentity({ kind: 'guest' })
  vi.useFakeTimers()
})

test('a damaged or older record gives the fields it can', () => {
  writeToolSession('savings', { amount: 25, mode: 'weekly', gone: 'x' })
  expect(openForm('savings', FORM, DEFAULTS, {})?.values).toEqual({ amount: '25', mode: 'yearly' })
  expect(openForm('goal', FORM, DEFAULTS, {})?.values).toEqual(DEFAULTS)
})

test('a form is written once its changes have come to rest, and at once when it closes', () => {
  const saver = createFormSaver('savings', DEFAULTS, null)
  saver.changed(DEFAULTS, OFF)
  vi.advanceTimersByTime(700)
  saver.changed({ ...DEFAULTS, amount: '11' }, OFF)
  vi.advanceTimersByTime(700)
  expect(readToolSession('savings')).toBeNull()
  vi.advanceTimersByTime(100)
  expect(readToolSession('savings')).toEqual({ amount: '11', mode: 'yearly' })
  // A digit that was typed by mistake and deleted at once isn't saved.
  saver.changed({ ...DEFAULTS, amount: '112' }, OFF)
  saver.changed({ ...DEFAULTS, amount: '11' }, OFF)
  vi.runAllTimers()
  expect(readToolSession('savings')?.amount).toBe('11')
  saver.close({ ...DEFAULTS, amount: '12' }, OFF)
  expect(readToolSession('savings')?.amount).toBe('12')
})

test('a form in which nobody has typed isn’t saved', () => {
  const saver = createFormSaver('savings', DEFAULTS, null)
  saver.changed(DEFAULTS, OFF)
  // Changes that the calculator makes by itself don't count as typing.
  const prepared = { ...DEFAULTS, mode: 'monthly' }
  saver.prepared(prepared, DEFAULTS, {})
  saver.changed(prepared, OFF)
  vi.runAllTimers()
  saver.close(prepared, OFF)
  expect(readToolSession('savings')).toBeNull()

  saver.changed({ ...prepared, amount: '1' }, OFF)
  saver.prepared({ ...DEFAULTS, amount: '1' }, { ...prepared, amount: '1' }, {})
  saver.changed({ ...DEFAULTS, amount: '1' }, OFF)
  vi.runAllTimers()
  expect(readToolSession('savings')).toEqual({ ...DEFAULTS, amount: '1' })
})

test('a form that was only looked at stays in the tab, and leaves the saved one to others', () => {
  writeConsentRecord(ACCEPT_ALL_CONSENT, 'banner')
  writeToolConfig('savings', DEFAULTS)
  const saver = createFormSaver('savings', DEFAULTS, openForm('savings', FORM, DEFAULTS, {}))
  saver.changed(DEFAULTS, { isAutoSaveOn: true })
  writeToolConfig('savings', { ...DEFAULTS, amount: '7' })
  saver.close(DEFAULTS, { isAutoSaveOn: true })
  expect(readToolConfig('savings')?.amount).toBe('7')
  expect(openForm('savings', FORM, DEFAULTS, {})?.isFromEarlierVisit).toBe(false)
})

test('figures are never saved for another person who has signed in since', () => {
  const ada = { kind: 'user', id: 'ada' } as const
  setStorageIdentity(ada)
  const saver = createFormSaver('savings', DEFAULTS, null)
  saver.changed(DEFAULTS, OFF)
  saver.changed({ ...DEFAULTS, amount: '99' }, OFF)
  setStorageIdentity({ kind: 'guest' })
  vi.runAllTimers()
  saver.close({ ...DEFAULTS, amount: '99' }, OFF)
  expect(readToolSession('savings')).toBeNull()

  // When a guest signs in, the form stays on the screen. It is saved for the account from the next edit on.
  const guests = createFormSaver('goal', DEFAULTS, null)
  guests.changed({ ...DEFAULTS, amount: '5' }, OFF)
  vi.runAllTimers()
  setStorageIdentity(ada)
  guests.close({ ...DEFAULTS, amount: '5' }, OFF)
  expect(readToolSession('goal')).toBeNull()
  guests.changed({ ...DEFAULTS, amount: '6' }, OFF)
  vi.runAllTimers()
  expect(readToolSession('goal')?.amount).toBe('6')
})

test('how many edited fields complete a form', () => {
  expect([0, 8, 9, 13, 17, Number.NaN].map(completionThreshold)).toEqual([2, 2, 3, 4, 5, 2])
  expect(changedFieldKeys({ a: 5, b: [1] }, { a: '5', b: [1], c: '' })).toEqual(['c'])
})

test.each<[string, Unit, Unit, number | null, string]>([
  ['40', 'amt', 'pct', 800, '5.00'],
  ['3.337', 'pct', 'amt', 800, '27'],
  // Digits are cut off, not rounded, but 28.999999… counts as 29.
  ['145000', 'amt', 'pct', 500_000, '29.00'],
  ['12.349', 'pct', 'pct', 100, '12.34'],
  ['5', 'pct', 'amt', null, ''],
  ['40', 'amt', 'pct', 0, ''],
  ['5', 'pct', 'amt', 0, '0'],
  ['', 'amt', 'pct', 800, ''],
])('%s typed in %s, shown in %s of %s', (v, u, show, base, shown) => {
  expect(unitFieldDisplay({ v, u, show }, base)).toBe(shown)
})

test('an amount without a base is still known in its own unit', () => {
  expect(unitValuePair({ v: '40', u: 'amt', show: 'amt' }, null)).toEqual({ amt: 40, pct: null })
})
