// @vitest-environment jsdom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { CrossCheckWire, DataSourceWire } from '../../../data/wire/admin/dataSources'
import type { ApiResult } from '../../../services/backend/apiResult'
import type { callAdmin } from '../../api/callAdmin'
import { approveAllUnchanged, approveSnapshot, mayApproveAll, reviewDiff } from './decisions'
import { createHealth } from './health'
import { deployPrompts, isRunning } from './healthState'
import { keepFresh } from './keepFresh'
import { interleaveByHost, refreshAllSources, refreshSource, waitBefore } from './refresh'

vi.mock('../../../state/questions/questions', async (original) => ({
  ...(await original<object>()),
  confirm: () => Promise.resolve(true),
}))

beforeEach(() => void vi.useFakeTimers({ now: Date.parse('2026-06-30T12:00:00Z') }))
afterEach(() => vi.useRealTimers())

const NO_DIFF = { summary: { addedCount: 0, changedCount: 0, removedCount: 0, safe: true } }

const source = (key: string, more: object = {}) =>
  ({
    key,
    label: key.toUpperCase(),
    labelFr: key,
    shape: 'scalars',
    state: { status: 'pending', latest_snapshot_id: `${key}-1`, diff_vs_live: NO_DIFF },
    ...more,
  }) as unknown as DataSourceWire

const failure = (devMessage: string): ApiResult => ({
  ok: false,
  error: { status: 500, code: 'UNKNOWN', message: '', devMessage, retryable: false },
})

/** Opens the tab. `answers` are the backend's answers by request; null is a failure. */
async function openTab(answers: Record<string, unknown> = {}) {
  const asked: string[] = []
  const backend: Record<string, unknown> = {
    'GET /admin/data-sources': [source('ei'), source('cpp')],
    'GET /admin/cross-checks': { checks: [] },
    ...answers,
  }
  const health = createHealth((async (route: string, request: { key?: string; body?: unknown } = {}) => {
    const name = route.replace(':key', request.key ?? '')
    asked.push(request.body ? `${name} ${JSON.stringify(request.body)}` : name)
    const answer = backend[name] ?? {}
    return answer instanceof Error ? failure(answer.message) : { ok: true, data: answer }
  }) as typeof callAdmin)
  const leave = health.enter()
  await health.load()
  asked.length = 0
  const count = (name: string) => asked.filter((one) => one === name).length
  return { health, backend, asked, count, leave, state: health.state.get }
}

test('sources of one site are asked as far apart as can be', () => {
  const at = (key: string, sourceUrl?: string) => ({ key, sourceUrl })
  const given = [
    at('a1', 'https://a.ca/1'),
    at('a2', 'https://a.ca/2'),
    at('b', 'https://b.ca'),
    at('c', 'https://c.ca'),
    at('a3', 'https://a.ca/3'),
  ]
  const order = interleaveByHost(given)
  expect(order.map(({ key }) => key)).toEqual(['a1', 'b', 'c', 'a2', 'a3'])
  expect(order.map((one, index) => waitBefore(one, order[index - 1]))).toEqual([0, 500, 500, 500, 4_000])
  // Sources without a valid address don't count as being on the same site.
  expect(waitBefore(at('x'), at('y'))).toBe(500)
  expect(waitBefore(at('x', 'nowhere'), at('y', 'nowhere'))).toBe(500)
})

test('a fetch in the background is waited for until it shows, or for 144 seconds', async () => {
  const fetched = (time: string) => [source('ei', { state: { status: 'approved', last_fetched_at: time } })]
  // The backend's clock is an hour ahead.
  const tab = await openTab({
    'GET /admin/data-sources': fetched('2026-06-30T13:00:00Z'),
    'POST /admin/data-sources/ei/refresh': { async: true },
  })
  const refresh = () => refreshSource(tab.health, 'ei')
  void refresh()
  void refresh()
  await vi.advanceTimersByTimeAsync(143_999)
  expect(tab.count('POST /admin/data-sources/ei/refresh')).toBe(1)
  expect(tab.count('GET /admin/data-sources')).toBe(17)
  expect(isRunning(tab.state(), 'refresh', 'ei')).toBe(true)
  await vi.advanceTimersByTimeAsync(1)
  // The last poll, then the tab's own load.
  expect(tab.count('GET /admin/data-sources')).toBe(19)
  expect(tab.state()).toMatchObject({ jobs: [], error: null, isLoading: false })

  tab.asked.length = 0
  void refresh()
  await vi.advanceTimersByTimeAsync(8_000)
  tab.backend['GET /admin/data-sources'] = fetched('2026-06-30T13:00:09Z')
  await vi.advanceTimersByTimeAsync(8_000)
  expect(tab.state().jobs).toEqual([])
  expect(tab.count('GET /admin/data-sources')).toBe(3)
})

test('what runs for long ends with the tab', async () => {
  const tab = await openTab({ 'POST /admin/data-sources/ei/refresh': { async: true } })
  const stop = keepFresh(tab.health)
  void refreshSource(tab.health, 'ei')
  void refreshAllSources(tab.health)
  await vi.advanceTimersByTimeAsync(100)
  stop()
  tab.leave()
  tab.asked.length = 0
  await vi.advanceTimersByTimeAsync(300_000)
  expect(tab.asked).toEqual([])
})

test('refreshing all goes on after a failure and tells of it at the end', async () => {
  const tab = await openTab({ 'POST /admin/data-sources/ei/refresh': new Error('[502] no answer') })
  void refreshAllSources(tab.health)
  await vi.advanceTimersByTimeAsync(400)
  expect(tab.state().refreshAll).toEqual({ done: 1, total: 2 })
  await vi.advanceTimersByTimeAsync(200)
  expect(tab.state()).toMatchObject({
    refreshAll: null,
    error: { message: 'Refreshed 1/2. Failed on: EI ([502] no answer)' },
  })
})

test('the tab stays fresh, but not while an operator types, nor twice within ten seconds', async () => {
  const tab = await openTab()
  const stop = keepFresh(tab.health)
  const loads = () => tab.count('GET /admin/data-sources')
  const comeBack = () => window.dispatchEvent(new Event('focus'))
  comeBack()
  await vi.advanceTimersByTimeAsync(9_999)
  comeBack()
  expect(loads()).toBe(1)
  await vi.advanceTimersByTimeAsync(1)
  comeBack()
  expect(loads()).toBe(2)
  tab.health.change({ entering: source('ei') })
  await vi.advanceTimersByTimeAsync(60_000)
  expect(loads()).toBe(2)
  tab.health.change({ entering: null })
  await vi.advanceTimersByTimeAsync(30_000)
  expect(loads()).toBe(3)
  stop()
})

test('nobody approves all while two sources disagree, or nobody knows', async () => {
  const check = (status: string) => ({ checks: [{ id: 'one', status } as CrossCheckWire] })
  const tab = await openTab({ 'GET /admin/cross-checks': new Error('down') })
  expect([tab.state().checks, mayApproveAll(tab.state())]).toEqual([null, false])
  for (const [answer, may] of [
    [check('diverged'), false],
    [new Error('down'), false],
    [check('ok'), true],
  ] as const) {
    tab.backend['GET /admin/cross-checks'] = answer
    await tab.health.load({ isSilent: true })
    expect(mayApproveAll(tab.state())).toBe(may)
  }
  // The checks couldn't be loaded again, so the former ones don't allow an approval.
  tab.backend['GET /admin/cross-checks'] = new Error('down')
  await tab.health.load()
  expect([tab.state().checks?.length, mayApproveAll(tab.state())]).toEqual([1, false])
})

test('an approval names the copy that was seen; a count tells what was really approved', async () => {
  const unnamed = source('oas', { state: { status: 'pending', diff_vs_live: NO_DIFF } })
  const tab = await openTab({
    'GET /admin/data-sources': [source('ei'), source('cpp'), unnamed],
    'POST /admin/data-sources/cpp/approve': new Error('[409] too late'),
  })
  await approveSnapshot(tab.health, 'ei', 'ei-0')
  expect(tab.asked[0]).toBe('POST /admin/data-sources/ei/approve {"snapshotId":"ei-0"}')
  await approveAllUnchanged(tab.health)
  expect(tab.asked).toContain('POST /admin/data-sources/ei/approve {"snapshotId":"ei-1"}')
  expect(tab.state().error?.message).toBe('Approved 1/3. Failed on: CPP ([409] too late)')
})

test('a copy that arrives during the review of another one is reviewed before it is approved', async () => {
  const tab = await openTab()
  const approvals = () => tab.asked.filter((one) => one.startsWith('POST'))
  const newer = source('ei', { state: { status: 'pending', latest_snapshot_id: 'ei-2' } })
  reviewDiff(tab.health, source('ei'))
  tab.backend['GET /admin/data-sources'] = [newer]
  await tab.health.load({ isSilent: true })
  tab.health.change({ reviewing: null })
  await approveSnapshot(tab.health, 'ei', 'ei-2')
  expect(approvals()).toEqual([])
  expect(tab.state().reviewing).toBe(newer)
  await approveSnapshot(tab.health, 'ei', 'ei-2')
  expect(approvals()).toEqual(['POST /admin/data-sources/ei/approve {"snapshotId":"ei-2"}'])
})

test('the prompts for a deploy name every approved source', () => {
  expect(deployPrompts(['ei', 'cpp'], 'prod')).toBe(
    'Deploy approved sources from prod to dev: ei, cpp\nDeploy approved sources from prod to main: ei, cpp\n',
  )
})
