import { randomUUID } from 'node:crypto'
import type { DataSourceWire, SourceStateWire } from '../../../client/src/data/wire/admin/dataSources'
import type { Backend } from '../../app'
import { notFound, Refusal } from '../../refusal'
import { CATALOGUE, type SourceDefinition } from './catalogue'
import { compareFigures, isUnchanged, summarize } from './compare'
import { countOf, type Figures, latestYearOf } from './figures'
import { patchName } from './patch'
import { preparedRecord } from './prepared'

export interface Snapshot {
  id: string
  figures: Figures
  /** If several are approved, the last one counts. Replaced ones are kept for a while. */
  status: 'pending' | 'approved' | 'superseded'
  at: string
  by: string
}

/** What is kept of a source. */
export interface SourceRecord {
  key: string
  snapshots: readonly Snapshot[]
  /** When it was last fetched, even if that failed or brought nothing new. */
  fetchedAt: string
  fetchedBy: string | null
  failure: string | null
}

const MAX_SUPERSEDED = 20
const DAY_MS = 24 * 3_600_000

export const pendingOf = ({ snapshots }: SourceRecord) =>
  snapshots.findLast(({ status }) => status === 'pending')
export const approvedOf = ({ snapshots }: SourceRecord) =>
  snapshots.findLast(({ status }) => status === 'approved')

/** True if an operator's entry still waits for a decision. It exists nowhere else, so a fetch must not replace it. */
export function isEntryWaiting({ shape, own }: SourceDefinition, record: SourceRecord) {
  const pending = pendingOf(record)
  return (
    pending?.by.startsWith('admin:') === true && !isUnchanged(compareFigures(shape, pending.figures, own))
  )
}
export const ENTRY_WAITS = 'Figures that an operator entered await approval: approve or reject them first.'

/** Marks the chosen pending copies as replaced. */
const supersede = (snapshots: readonly Snapshot[], isReplaced: (snapshot: Snapshot) => boolean) =>
  snapshots.map(
    (snapshot): Snapshot => (isReplaced(snapshot) ? { ...snapshot, status: 'superseded' } : snapshot),
  )

function withoutOldest(snapshots: readonly Snapshot[]) {
  const superseded = snapshots.filter(({ status }) => status === 'superseded')
  const dropped = new Set(superseded.slice(0, -MAX_SUPERSEDED))
  return snapshots.filter((snapshot) => !dropped.has(snapshot))
}

/** What a new copy is compared with: the approved one, or for a watched figure the application's own. */
export const baselineOf = (source: SourceDefinition, record: SourceRecord): Figures | null =>
  source.shape === 'watched' ? source.own : (approvedOf(record)?.figures ?? null)

function stateOf(source: SourceDefinition, record: SourceRecord): SourceStateWire | null {
  const pending = pendingOf(record)
  const latest = pending ?? approvedOf(record)
  // A later failure doesn't hide a copy that is waiting: somebody may have typed it.
  const status = record.failure && !pending ? 'failed' : latest?.status
  if (!status) return null
  const diff = pending && compareFigures(source.shape, baselineOf(source, record), pending.figures)
  return {
    status,
    latest_snapshot_id: latest?.id ?? null,
    last_fetched_at: record.fetchedAt,
    last_fetched_by: record.fetchedBy,
    error_message: record.failure,
    summary: latest
      ? {
          latestYear: latestYearOf(latest.figures),
          cellCount: countOf(latest.figures),
          diffSummary: diff ? summarize(diff) : null,
        }
      : null,
    ...(diff && { diff_vs_live: diff }),
  }
}

export type Snapshots = ReturnType<typeof manageSnapshots>

/** The copies of every source, and which of them counts. None of it changes a figure of the running application. */
export function manageSnapshots({ store, now }: Pick<Backend, 'store' | 'now'>) {
  const nowText = () => new Date(now()).toISOString()

  function find(key: string) {
    const source = CATALOGUE.find((one) => one.key === key)
    if (!source) throw notFound('such source')
    const record = store.get<SourceRecord>('data-sources', key)
    if (record) return { source, record }
    // All records are created together at the first request, so that their dates fit together.
    store.atomically(() => {
      for (const one of CATALOGUE) {
        if (!store.get('data-sources', one.key))
          store.put('data-sources', one.key, preparedRecord(one, now()))
      }
    })
    return { source, record: store.get<SourceRecord>('data-sources', key) as SourceRecord }
  }
  const save = (record: SourceRecord) => store.put('data-sources', record.key, record)

  function requirePending(record: SourceRecord, id: string) {
    const pending = pendingOf(record)
    if (pending?.id !== id) {
      throw new Refusal(409, 'CONFLICT', 'This snapshot no longer waits for approval.')
    }
    return pending
  }

  return {
    find,
    /** Adds a new copy, which waits for approval. */
    add(key: string, figures: Figures, by: string, at = nowText()) {
      const { source, record } = find(key)
      const snapshot: Snapshot = { id: randomUUID(), figures, status: 'pending', at, by }
      const former = supersede(record.snapshots, ({ status }) => status === 'pending')
      const snapshots = withoutOldest([...former, snapshot])
      save({ key, snapshots, fetchedAt: at, fetchedBy: by, failure: null })
      return compareFigures(source.shape, baselineOf(source, record), figures)
    },
    /** Notes that the source still has the same figures. */
    confirm(key: string, by: string, at = nowText()) {
      save({ ...find(key).record, fetchedAt: at, fetchedBy: by, failure: null })
    },
    fail(key: string, by: string, failure: string) {
      save({ ...find(key).record, fetchedAt: nowText(), fetchedBy: by, failure })
    },
    approve(key: string, id: string) {
      const { record } = find(key)
      const pending = requirePending(record, id)
      const others = record.snapshots.filter((snapshot) => snapshot !== pending)
      save({ ...record, failure: null, snapshots: [...others, { ...pending, status: 'approved' }] })
    },
    reject(key: string, id: string) {
      const { record } = find(key)
      const pending = requirePending(record, id)
      save({ ...record, snapshots: supersede(record.snapshots, (snapshot) => snapshot === pending) })
    },
    /** Restores the copy that was approved before. */
    revert(key: string) {
      const { record } = find(key)
      const approved = record.snapshots.filter(({ status }) => status === 'approved')
      if (approved.length < 2) throw new Refusal(409, 'CONFLICT', 'Nothing was approved before this.')
      const current = approved.at(-1)
      save({ ...record, snapshots: supersede(record.snapshots, (snapshot) => snapshot === current) })
    },
    list: (): DataSourceWire[] =>
      CATALOGUE.map(({ key }) => {
        const { source, record } = find(key)
        const { label, labelFr, shape, sourceName, sourceUrl, thresholdDays, fields, monitorValues } = source
        const state = stateOf(source, record)
        const diff = state?.diff_vs_live
        return {
          key,
          label,
          labelFr,
          shape,
          fields: fields.map(({ name }) => name),
          sourceUrl,
          sourceName,
          localFetch: source.access === 'local',
          stale: now() - Date.parse(record.fetchedAt) > thresholdDays * DAY_MS,
          stalenessThresholdDays: thresholdDays,
          hasPatch: Boolean(diff && !isUnchanged(diff)),
          patchFilename: patchName(source),
          revertable: record.snapshots.filter(({ status }) => status === 'approved').length > 1,
          ...(monitorValues && { monitorValues }),
          state,
        }
      }),
  }
}
