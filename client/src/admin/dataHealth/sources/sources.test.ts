import { expect, test } from 'vitest'
import { monitorStats } from './monitorStats'

test('the rules of mortgage insurance are told band by band', () => {
  const values = {
    premiumRates: [
      { maxDownPct: 0.1, rate: 0.04 },
      { maxDownPct: 0.15, rate: 0.031 },
    ],
    maxInsurablePrice: 1_500_000,
    minDownPctNoInsurance: 0.2,
    premiumSalesTaxByProvince: { QC: 0.09975 },
  }
  const plain = (language: 'en' | 'fr') =>
    monitorStats(values, language).map((line) => line.join(': ').replace(/[\u00a0\u202f]/g, '_'))
  expect(plain('en')).toEqual([
    'Down payment < 10_%: 4_%',
    '10_% – 15_%: 3.1_%',
    'Max insurable price: $1,500,000',
    'Down payment — no insurance: 20_%',
    'Premium sales tax — QC: 9.98_%',
  ])
  expect(plain('fr')[1]).toBe('10_% – 15_%: 3,1_%')
})
