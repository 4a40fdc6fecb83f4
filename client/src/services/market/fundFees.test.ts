// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
import { memoryStorage } from '../../../test/memoryStorage'
import { plannedApi } from '../../../test/plannedApi'
import {
  fetchedFees,
  fetchFundFee,
  forgetFundFees,
  learnFundFees,
  merLookupKey,
  resolveMer,
} from './fundFees'

vi.mock('../backend/apiFetch', async () => (await import('../../../test/plannedApi')).mockedApi)

const storage = memoryStorage({ talvo_etf_mer_cache_v1: '{"OLD.TO":0.5,"BAD.TO":"free"}' })
beforeEach(() => {
  vi.stubGlobal('sessionStorage', storage)
  plannedApi.reset()
})

test('the person’s own figure counts first, then the table, then what was fetched', () => {
  const fetched = new Map([['ABCD', 0.7]])
  expect(merLookupKey(' vfv.to')).toBe('VFV')
  expect(resolveMer('VFV.TO', undefined, fetched)).toBe(0.09)
  expect(resolveMer('VFV.TO', 0.5, fetched)).toBe(0.5)
  expect(resolveMer('ABCD.TO', Number.NaN, fetched)).toBe(0.7)
  expect(resolveMer('NOPE', null, fetched)).toBeNull()
})

test('a fund is asked for once, unless the backend couldn’t be reached', async () => {
  plannedApi.answers['GET /etf/mer/NEW.TO'] = { mer: 0.3 }
  expect(await Promise.all([fetchFundFee('new.to'), fetchFundFee('NEW.TO'), fetchFundFee('OLD.TO')])).toEqual(
    [0.3, 0.3, 0.5],
  )
  expect(await fetchFundFee('BAD.TO')).toBeNull()
  expect(await fetchFundFee('BAD.TO')).toBeNull()
  expect(plannedApi.namesOf()).toEqual(['GET /etf/mer/NEW.TO', 'GET /etf/mer/BAD.TO', 'GET /etf/mer/BAD.TO'])
  expect(JSON.parse(storage.getItem('talvo_etf_mer_cache_v1') ?? '')).toEqual({
    'OLD.TO': 0.5,
    'NEW.TO': 0.3,
  })
})

test('unknown fees are asked for once for each fund, and again after a lost connection', async () => {
  plannedApi.answers['GET /etf/mer/ABCD.TO'] = { mer: 0.7 }
  learnFundFees(['ABCD.TO', 'ABCD.NE', 'AWAY', ''])
  await vi.waitFor(() => expect([...fetchedFees.get()]).toEqual([['ABCD', 0.7]]))
  learnFundFees(['AWAY'])
  expect(plannedApi.namesOf()).toEqual(['GET /etf/mer/ABCD.TO', 'GET /etf/mer/AWAY'])

  for (const name of ['offline', 'online']) window.dispatchEvent(new Event(name))
  plannedApi.answers['GET /etf/mer/AWAY'] = { mer: 0.2 }
  learnFundFees(['AWAY'])
  await vi.waitFor(() => expect(fetchedFees.get().get('AWAY')).toBe(0.2))
})

test('after a sign-out nothing is left of the person’s holdings, not even from a late answer', async () => {
  plannedApi.answers['GET /etf/mer/HELD'] = { mer: 0.4 }
  learnFundFees(['HELD'])
  await vi.waitFor(() => expect(fetchedFees.get().get('HELD')).toBe(0.4))
  let answer = (_: unknown) => {}
  const late = new Promise((resolve) => {
    answer = resolve
  })
  for (const ticker of ['A', 'B', 'C', 'D']) plannedApi.answers[`GET /etf/mer/${ticker}`] = late
  learnFundFees(['A', 'B', 'C', 'D', 'WAITS'])
  forgetFundFees()
  answer({ mer: 0.5 })
  await new Promise((resolve) => setTimeout(resolve))
  expect([fetchedFees.get().size, storage.getItem('talvo_etf_mer_cache_v1')]).toEqual([0, null])
  expect(plannedApi.namesOf()).not.toContain('GET /etf/mer/WAITS')
  // The next person can ask for the same fund.
  learnFundFees(['HELD'])
  await vi.waitFor(() => expect(fetchedFees.get().get('HELD')).toBe(0.4))
})
