import { Hono } from 'hono'
import type { CloudErasedWire, PortfolioRowWire, PortfoliosWire } from '../../client/src/data/wire/sync'
import type { Backend } from '../app'
import { checkFields, readRecord } from '../body'
import type { Store } from '../store'
import { NO_ONE_YET } from './sync'

interface KeptRow extends PortfolioRowWire {
  isRemoved?: boolean
  removedAt?: number
}

/** What a person's devices have sent. */
interface KeptPortfolios {
  rows: KeptRow[]
  isErased?: boolean
}

const DAY_MS = 24 * 3_600_000
/** For this long, a removed portfolio can be restored from here. The privacy policy names the time. */
const RECOVERABLE_MS = 15 * DAY_MS

/** Whether any of a person's portfolios is in the cloud. */
export const syncsPortfolios = (store: Store, id: string) =>
  store
    .get<KeptPortfolios>('portfolios', id)
    ?.rows.some(({ isRemoved, sync_enabled }) => sync_enabled && !isRemoved) ?? false

export function portfolioRoutes({ people, store, now }: Backend) {
  const routes = new Hono()

  const portfoliosOf = (id: string) => store.get<KeptPortfolios>('portfolios', id)
  /** A row without a time was removed before times were stored. The devices still have its content. */
  const isOutdated = ({ isRemoved, removedAt = 0 }: KeptRow) =>
    isRemoved === true && now() - removedAt > RECOVERABLE_MS

  const hasContents = ({ name, holdings }: KeptRow) => name !== '' || (holdings as unknown[]).length > 0

  /** The ids stay: a device that was away for longer has yet to hear that they were removed. */
  function forgetOutdatedContents() {
    for (const { id, document: kept } of store.entries<KeptPortfolios>('portfolios')) {
      if (!kept.rows.some((row) => isOutdated(row) && hasContents(row))) continue
      const rows = kept.rows.map((row) => (isOutdated(row) ? { ...row, name: '', holdings: [] } : row))
      store.put('portfolios', id, { ...kept, rows })
    }
  }
  forgetOutdatedContents()
  setInterval(() => store.isOpen() && forgetOutdatedContents(), DAY_MS).unref()

  /** Changes a row if it exists. */
  function changeRow(id: string, rowId: string, change: (row: KeptRow) => KeptRow[]) {
    const kept = portfoliosOf(id)
    if (!kept) return
    const rows = kept.rows.flatMap((row) => (row.id === rowId ? change(row) : [row]))
    store.put('portfolios', id, { ...kept, rows })
  }

  routes.get('/sync/portfolio', async (c) => {
    const person = await people.require(c)
    const kept = portfoliosOf(person.id)
    const rows = (kept?.rows ?? [])
      .filter(({ isRemoved }) => !isRemoved)
      .map(({ id, name, holdings, sync_enabled }) => ({ id, name, holdings, sync_enabled }))
    if (c.req.query('with') !== 'deleted') return c.json(rows satisfies PortfolioRowWire[])
    if (!kept) return c.json({} satisfies PortfoliosWire)
    const deleted = kept.rows.filter(({ isRemoved }) => isRemoved).map(({ id }) => ({ id }))
    return c.json({ rows, deleted, portfolioSyncEnabled: !kept.isErased } satisfies PortfoliosWire)
  })

  /** The last version that arrives counts: devices merge before they send. */
  routes.post('/sync/portfolio', async (c) => {
    const person = await people.require(c)
    const sent = checkFields(await readRecord(c), {
      id: ['text'],
      name: ['text'],
      holdings: ['list'],
      sync_enabled: ['boolean'],
    })
    const { id, sync_enabled } = sent
    const { rows = [], isErased = false } = portfoliosOf(person.id) ?? {}
    const place = rows.findIndex((row) => row.id === id)
    const row = { ...rows[place], ...sent }
    store.put('portfolios', person.id, {
      rows: place < 0 ? [...rows, row] : rows.with(place, row),
      isErased: isErased && !sync_enabled,
    } satisfies KeptPortfolios)
    return c.json({ id })
  })

  routes.delete('/sync/portfolio/:id', async (c) => {
    const { id } = await people.require(c)
    changeRow(id, c.req.param('id'), (row) => [{ removedAt: now(), ...row, isRemoved: true }])
    return c.json({})
  })

  routes.post('/sync/portfolio/:id/restore', async (c) => {
    const { id } = await people.require(c)
    // For an outdated row nothing can be restored here. It is removed, so that the device, which still has the
    // portfolio, sends it again.
    changeRow(id, c.req.param('id'), (row) =>
      isOutdated(row) ? [] : [{ ...row, isRemoved: false, removedAt: undefined }],
    )
    return c.json({})
  })

  /** The other devices keep what they have, and learn that they are on their own. */
  routes.delete('/auth/cloud-data', async (c) => {
    const { id } = await people.require(c)
    const portfolios = portfoliosOf(id)?.rows.length ?? 0
    const personalData = store.get('personal', id) ? 1 : 0
    store.atomically(() => {
      store.put('portfolios', id, { rows: [], isErased: true } satisfies KeptPortfolios)
      store.put('personal', id, { ...NO_ONE_YET, sync_enabled: false })
    })
    return c.json({ deleted: { portfolios, personalData } } satisfies CloudErasedWire)
  })

  return routes
}
