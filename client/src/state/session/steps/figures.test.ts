// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
import { heldKey, writeHeldManifest } from '../../heldData/manifest'
import { hashUserId } from '../../identity/storageIdentity'
import { takeOverFigures } from './figures'

beforeEach(() => localStorage.clear())

test('at a sign-in, another person’s figures are removed, and what was held for this person comes back', () => {
  localStorage.setItem('talvo_last_user_id', 'bob')
  localStorage.setItem('talvo-score-v1', 'of bob')
  localStorage.setItem(heldKey('finance_portfolios_v1'), 'of ada')
  const user = hashUserId('ada')
  writeHeldManifest(localStorage, {
    version: 1,
    user,
    at: 1,
    reason: 'away',
    keys: ['finance_portfolios_v1'],
  })
  expect(takeOverFigures('ada')).toBe(true)
  expect(Object.fromEntries(Object.entries(localStorage))).toEqual({
    talvo_last_user_id: 'ada',
    finance_portfolios_v1: 'of ada',
  })
})

test('a full storage makes room for the key that says whose figures they are', () => {
  localStorage.setItem('talvo_market_snapshot', 'rates')
  const write = Storage.prototype.setItem
  const spy = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(function (this: Storage, key, text) {
    if (localStorage.getItem('talvo_market_snapshot')) throw new DOMException('full', 'QuotaExceededError')
    write.call(this, key, text)
  })
  takeOverFigures('ada')
  spy.mockRestore()
  expect(localStorage.getItem('talvo_last_user_id')).toBe('ada')
})
