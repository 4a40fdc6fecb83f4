// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { ACCEPT_ALL_CONSENT, writeConsentRecord } from '../../state/consent/consentRecord'
import { setStorageIdentity } from '../../state/identity/storageIdentity'
import { writeToolConfig } from '../../state/toolStorage/toolStorage'
import { readSavedHomePrice } from './savedHomePrices'

test('the price of a home is taken from another calculator', () => {
  setStorageIdentity({ kind: 'guest' })
  writeConsentRecord(ACCEPT_ALL_CONSENT, 'banner')
  expect(readSavedHomePrice('mortgage')).toBeNull()
  const prices = ['450000', '450,000', 450_000.4, '0', 'house', undefined].map((homePrice) => {
    writeToolConfig('mortgage', { homePrice })
    return readSavedHomePrice('mortgage')
  })
  expect(prices).toEqual([450_000, 450_000, 450_000.4, null, null, null])
})
