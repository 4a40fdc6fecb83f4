import { expect, test } from 'vitest'
import { isUnchangedPending } from '../dataHealth/state/healthState'
import { readAnswer } from './blankAnswers'

test('what an answer leaves out or calls null reads as none, and the rest stays', () => {
  const nobody = {
    id: '',
    username: '',
    display_name: '',
    email: '',
    suspended_at: null,
    is_admin: false,
    cloud_sync: false,
    last_sign_in_at: null,
    created_at: '',
  }
  const jo = { ...nobody, id: '7', username: 'jo', is_admin: true }
  const status = { pendingDecisions: { total: 2, bySeverity: { blocker: null, major: 2 } }, latestRun: {} }
  const cases = [
    ['GET /admin/users', null, { users: [], nextCursor: null, hasMore: false }],
    [
      'GET /admin/users',
      { users: [{ id: '7', username: 'jo', email: null, is_admin: true, age: 4 }, null], nextCursor: 'x' },
      { users: [{ ...jo, age: 4 }], nextCursor: 'x', hasMore: false },
    ],
    ['GET /admin/users', [{ id: '7', username: 'jo', is_admin: true }], [jo]],
    ['GET /admin/feedback/unread-count', { new: null, negativeNew: 3 }, { new: 0, negativeNew: 3 }],
    [
      'GET /admin/mission/status',
      status,
      {
        pendingDecisions: { total: 2, bySeverity: { major: 2 } },
        // No zeros: they would say that all is quiet.
        unresolvedFindings: { bySeverity: {} },
        activeTriggers: {},
        staleTriggers: null,
        latestBlocker: null,
        latestRun: { ran_at: '', source: '' },
      },
    ],
    ['GET /admin/settings/cron_enabled', {}, { value: false }],
    // A change: null is what the field has become.
    ['PATCH /admin/feature-groups/:key', { icon: null }, { icon: null }],
    ['DELETE /admin/users/:id', {}, {}],
  ] as const
  for (const [route, given, read] of cases) expect(readAnswer(route, given), route).toEqual(read)
})

test('new figures never pass for unchanged ones because the answer doesn’t count the changes', () => {
  const summary = { addedCount: 0, changedCount: 0, removedCount: 0 }
  const diffs = [{ summary }, {}, { summary: null }, { summary: { ...summary, changedCount: null } }]
  const sources = diffs.map((diff_vs_live) => ({ state: { status: 'pending', diff_vs_live } }))
  expect(readAnswer('GET /admin/data-sources', sources).map(isUnchangedPending)).toEqual([
    true,
    false,
    false,
    false,
  ])
})
