/*
 * Takes the mission routes of a test backend through whole stories: a decision is triaged and
 * comes back, findings are paged and resolved, drafts are approved and sent. Each test first calls
 * openMission() for its backend and its operator. The expected ids and counts come from the
 * records that firstMissionRecords() prepares, so a change there can break them.
 */
import { expect, test } from 'vitest'
import { testBackend } from '../testBackend'

const DAY_MS = 24 * 3_600_000

async function openMission() {
  const { as, call } = testBackend()
  const operator = await as('sam', { isOperator: true })
  const path = (rest: string) => `/api/admin/mission/${rest}`
  return {
    operator: (method: string, rest: string, body?: object) => operator(method, path(rest), body),
    ids: async (rest: string) =>
      (await operator('GET', path(rest))).body.items.map(({ id }: { id: string }) => id) as string[],
    call,
  }
}

test('a decision goes to the archive and comes back, after two weeks by itself if it is only watched', async () => {
  const { operator, ids, call } = await openMission()
  const lists = async () => {
    const all = [
      await ids('decisions?status=pending&limit=50'),
      await ids('decisions?status=archive&limit=50'),
    ]
    return all.map((list) => list.includes('decision-1'))
  }
  const triage = (outcome: string) => operator('PATCH', 'decisions/decision-1/triage', { outcome })
  const before = (await operator('GET', 'status')).body.pendingDecisions
  expect(before.bySeverity.blocker).toBe(1)

  await triage('watching')
  expect(await lists()).toEqual([false, true])
  const { pendingDecisions } = (await operator('GET', 'status')).body
  // countsOf() gives a key just to a severity that occurs. decision-1 is the one pending blocker,
  // so without it the key is undefined, not 0.
  expect([pendingDecisions.total, pendingDecisions.bySeverity.blocker]).toEqual([before.total - 1, undefined])
  await triage('open')
  expect(await lists()).toEqual([true, false])

  await triage('watching')
  // One second past 14 days, so that read() finds at least 336 hours since the decision and makes
  // it pending again.
  await call('POST', '/__test/clock', { now: new Date(Date.now() + 14 * DAY_MS + 1000).toISOString() })
  expect(await lists()).toEqual([true, false])
  expect([
    (await triage('later')).status,
    (await operator('PATCH', 'decisions/x/triage', { outcome: 'open' })).status,
  ]).toEqual([400, 404])
})

test('findings come page by page, by source and resolved or not', async () => {
  const { operator, ids } = await openMission()
  const latest = (await operator('GET', 'audit-findings?limit=1&severity=all')).body
  // Of the 13 prepared findings, finding-13 is already stale, which leaves 12. The total is
  // counted before the limit cuts the page.
  expect([latest.items.length, latest.total]).toEqual([1, 12])
  const resolve = (outcome: string) =>
    operator('PATCH', `audit-findings/${latest.items[0].id}/resolve`, { outcome })
  expect((await resolve('watching')).status).toBe(400)
  await resolve('dismissed')
  expect(await ids('audit-findings?limit=50&severity=all')).not.toContain(latest.items[0].id)
  // It was resolved just now, and so stands before finding-13, which was resolved 170 hours before
  // the records were made.
  expect((await ids('audit-findings?limit=50&severity=all&resolved=true'))[0]).toBe(latest.items[0].id)
  expect(await ids('audit-findings?limit=50&severity=all&source=lint')).toEqual(['finding-4'])
  expect((await operator('GET', 'audit-findings?limit=0&severity=all')).status).toBe(400)
})

test('a draft is filed once, and a newsletter is sent to the operator who approves it', async () => {
  const { operator, ids, call } = await openMission()
  const approve = async (id: string) => operator('POST', `decisions/${id}/approve-with-prd`)
  expect((await approve('decision-1')).status).toBe(409)
  // “(4×) — check-docs” becomes “4-check-docs”, since a run of other characters turns into one
  // hyphen.
  const filed = { slug: 'recurring-pattern-4-check-docs-stale-reference', commit_url: null }
  expect((await approve('decision-3')).body).toEqual({ already_approved: false, ...filed })
  expect((await approve('decision-3')).body).toEqual({ already_approved: true, ...filed })

  await operator('POST', 'content/draft-1/send')
  expect(await ids('content-queue?status=draft&limit=5')).toEqual(['draft-2', 'draft-3'])
  expect((await call('GET', '/__test/outbox')).body.at(-1)).toContain('Subject: [Preview] What changed')
  // draft-2 is a social thread, and only a newsletter can be sent.
  expect((await operator('POST', 'content/draft-2/send')).status).toBe(409)
})
