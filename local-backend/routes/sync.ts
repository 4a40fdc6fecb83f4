import { Hono } from 'hono'
import type {
  ColumnsWire,
  PersonalSavedWire,
  PersonalWire,
  SyncBootWire,
} from '../../client/src/data/wire/sync'
import type { Backend } from '../app'
import { checkFields, readRecord } from '../body'

const NUMBER = ['number', 'null'] as const

const PERSONAL_FIELDS = {
  salary: NUMBER,
  province: ['text', 'null'],
  birth_year: NUMBER,
  expected_return: NUMBER,
  inflation_rate: NUMBER,
  monthly_expenses: NUMBER,
  emergency_cash: NUMBER,
  non_mortgage_debt: NUMBER,
} as const

const NO_ONE_YET: SyncBootWire['personal'] = {
  sync_enabled: true,
  salary: null,
  province: null,
  birth_year: null,
  expected_return: null,
  inflation_rate: null,
  monthly_expenses: null,
  emergency_cash: null,
  non_mortgage_debt: null,
}

export function syncRoutes({ people, store }: Backend) {
  const routes = new Hono()

  const personalOf = (id: string) => store.get<SyncBootWire['personal']>('personal', id) ?? NO_ONE_YET

  routes.get('/sync/boot', async (c) => {
    const { id } = await people.require(c)
    return c.json({ personal: personalOf(id) } satisfies SyncBootWire)
  })

  routes.get('/sync/personal', async (c) => c.json(personalOf((await people.require(c)).id)))

  routes.post('/sync/personal', async (c) => {
    const { id } = await people.require(c)
    const record = await readRecord(c)
    checkFields(record, { ...PERSONAL_FIELDS, source: ['text'], 'sync_enabled?': ['boolean'] })
    const known = personalOf(id)
    const enabled = record.source === 'toggle' ? record.sync_enabled === true : known.sync_enabled
    const fields = Object.fromEntries(Object.keys(PERSONAL_FIELDS).map((name) => [name, record[name]]))
    if (!enabled) {
      store.put('personal', id, { ...known, sync_enabled: false })
      return c.json({ skipped: 'sync_off' } satisfies PersonalSavedWire)
    }
    store.put('personal', id, { ...(fields as unknown as PersonalWire), sync_enabled: true })
    return c.json({} satisfies PersonalSavedWire)
  })

  routes.get('/sync/columns', async (c) => {
    const { id } = await people.require(c)
    return c.json(store.get<ColumnsWire>('columns', id) ?? {})
  })

  routes.post('/sync/columns', async (c) => {
    const { id } = await people.require(c)
    const record = await readRecord(c)
    checkFields(record, {
      'column_visibility?': ['object'],
      'column_order?': ['list'],
      'column_preset?': ['text'],
      'columns_sync_enabled?': ['boolean'],
    })
    const { column_visibility, column_order, column_preset, columns_sync_enabled } = record as ColumnsWire
    store.put('columns', id, {
      ...store.get<ColumnsWire>('columns', id),
      ...(column_visibility && { column_visibility }),
      ...(column_order && { column_order }),
      ...(column_preset && { column_preset }),
      ...(columns_sync_enabled !== undefined && { columns_sync_enabled }),
    })
    return c.json({})
  })

  return routes
}
