import type { Backend } from '../../app'
import { checkFields } from '../../body'
import { invalid, Refusal } from '../../refusal'
import type { Answer } from '../adminRoutes'
import { manageActivity } from './activity'
import { CATALOGUE } from './catalogue'
import { crossChecks } from './crossChecks'
import { fileAnswers } from './fileAnswers'
import { manualContext, readManual } from './manualEntry'
import { NOT_FETCHED, OWN_COPY } from './prepared'
import { ENTRY_WAITS, isEntryWaiting, manageSnapshots, pendingOf } from './snapshots'
import { manageWeeklyJob } from './weeklyJob'

const DAY_MS = 24 * 3_600_000

/** Answers the panel that shows whether the figures of the law are still right. */
export function dataSourceAnswers(answer: Answer, backend: Backend) {
  const { now } = backend
  const snapshots = manageSnapshots(backend)
  const activity = manageActivity(backend)
  const weeklyJob = manageWeeklyJob(backend, snapshots, activity)
  const nowText = () => new Date(now()).toISOString()

  function list() {
    weeklyJob.catchUp()
    return snapshots.list()
  }
  const requireId = (body: Record<string, unknown>) => checkFields(body, { snapshotId: ['text'] }).snapshotId

  answer('GET /env', () => ({ env: 'dev' }))
  answer('GET /admin/data-sources', list)
  answer('GET /admin/cross-checks', () => ({ checks: crossChecks(snapshots) }))
  answer('GET /admin/data-sources/cold-start', () => {
    weeklyJob.catchUp()
    return activity.read()
  })
  answer('GET /admin/data-sources/unread-count', () => {
    const waiting = CATALOGUE.flatMap(({ key }) => pendingOf(snapshots.find(key).record) ?? [])
    const days = waiting.map(({ at }) => Math.floor((now() - Date.parse(at)) / DAY_MS))
    return { pending: waiting.length, oldestDays: Math.max(0, ...days) }
  })

  answer('POST /admin/data-sources/:key/refresh', ({ path: { key }, note, operator }) => {
    const { source, record } = snapshots.find(key)
    if (source.shape === 'monitor') throw invalid('Nobody fetches this source: it is reviewed by hand.')
    if (source.access === 'by-hand') {
      note('data_source_refresh_failed', { details: { source: key } })
      snapshots.fail(key, `admin:${operator}`, NOT_FETCHED)
      throw new Refusal(502, 'UPSTREAM_ERROR', NOT_FETCHED, { stage: 'fetch' })
    }
    if (isEntryWaiting(source, record)) throw new Refusal(409, 'CONFLICT', ENTRY_WAITS)
    snapshots.add(key, source.own, OWN_COPY)
    note('data_source_refreshed', { details: { source: key } })
    return {}
  })
  answer('POST /admin/data-sources/:key/approve', ({ path: { key }, body, note }) => {
    snapshots.approve(key, requireId(body))
    activity.remember({ lastApprove: { at: nowText(), sourceKey: key } })
    note('data_source_approved', { details: { source: key } })
    return {}
  })
  answer('POST /admin/data-sources/:key/reject', ({ path: { key }, body, note }) => {
    snapshots.reject(key, requireId(body))
    note('data_source_rejected', { details: { source: key } })
    return {}
  })
  answer('POST /admin/data-sources/:key/revert', ({ path: { key }, note }) => {
    snapshots.revert(key)
    note('data_source_reverted', { details: { source: key } })
    return {}
  })
  answer('POST /admin/data-sources/:key/mark-reviewed', ({ path: { key }, note, operator }) => {
    if (snapshots.find(key).source.shape !== 'monitor') throw invalid('This source is fetched, not reviewed.')
    snapshots.confirm(key, `admin:${operator}`)
    note('data_source_reviewed', { details: { source: key } })
    return {}
  })

  answer('GET /admin/data-sources/:key/manual-entry-context', ({ path }) =>
    manualContext(snapshots, path.key),
  )
  answer('POST /admin/data-sources/:key/manual', ({ path: { key }, body, note, operator }) => {
    const { data } = checkFields(body, { data: ['object'] })
    const figures = readManual(snapshots, key, data)
    snapshots.add(key, figures, `admin:${operator}`)
    note('data_source_entered', { details: { source: key } })
    return {}
  })

  fileAnswers(answer, backend, { snapshots, activity })

  answer('GET /admin/settings/cron_enabled', () => ({ value: weeklyJob.isOn() }))
  answer('PUT /admin/settings/cron_enabled', ({ body, note }) => {
    const { value } = checkFields(body, { value: ['boolean'] })
    weeklyJob.switchTo(value)
    note(value ? 'weekly_cron_enabled' : 'weekly_cron_disabled')
    return {}
  })
}
