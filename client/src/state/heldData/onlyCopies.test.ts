// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { hasOwnProfile } from './onlyCopies'

test.each([
  ['nothing', {}, false],
  ['an income that the account has', { annualIncome: '65000', inAccount: ['annualIncome'] }, false],
  ['one that it doesn’t have', { annualIncome: '65000', inAccount: [] }, true],
  [
    'one that was changed since',
    { annualIncome: '1', inAccount: ['annualIncome'], toSend: ['annualIncome'] },
    true,
  ],
  ['rates that were only assumed', { sharedReturnRate: '7', assumed: ['sharedReturnRate'] }, false],
  ['a rate of one’s own', { sharedReturnRate: '4', assumed: [] }, true],
])('a sign-out would lose the financial profile with %s: %s', (_, profile, isLost) => {
  localStorage.setItem(STORAGE_KEYS.sharedProfile, JSON.stringify(profile))
  expect(hasOwnProfile()).toBe(isLost)
})
