import { Hono } from 'hono'
import type {
  ColumnsWire,
  PersonalSavedWire,
  PersonalWire,
  PreferencesWire,
  SyncBootWire,
  SyncFlagsWire,
} from '../../client/src/data/wire/sync'
import type { Backend } from '../app'
import { checkFields, readRecord } from '../body'
import { invalid } from '../refusal'

/** What is known of somebody who has saved nothing yet. */
export const NO_ONE_YET: PersonalWire = {
  salary: null,
  province: null,
  birth_year: null,
  expected_return: null,
  inflation_rate: null,
  monthly_expenses: null,
  emergency_cash: null,
  non_mortgage_debt: null,
}

const PERSONAL_FIELDS = Object.keys(NO_ONE_YET) as (keyof PersonalWire)[]

const COLUMN_PRESETS: unknown[] = ['compact', 'standard', 'analyst'] satisfies ColumnsWire['column_preset'][]

function readPersonal(record: Record<string, unknown>): Partial<PersonalWire> {
  checkFields(
    record,
    Object.fromEntries(
      PERSONAL_FIELDS.map((field) => [`${field}?`, [field === 'province' ? 'text' : 'number', 'null']]),
    ),
  )
  return Object.fromEntries(
    PERSONAL_FIELDS.filter((field) => field in record).map((field) => [field, record[field]]),
  )
}

function readColumns(record: Record<string, unknown>): ColumnsWire {
  checkFields(record, {
    'column_visibility?': ['object'],
    'column_order?': ['list'],
    'column_preset?': ['text'],
    'columns_sync_enabled?': ['boolean'],
  })
  const { column_visibility, column_order, column_preset, columns_sync_enabled } = record as ColumnsWire
  const isValid =
    Object.values(column_visibility ?? {}).every((isShown) => typeof isShown === 'boolean') &&
    (column_order ?? []).every((section) => typeof section === 'string') &&
    (column_preset === undefined || COLUMN_PRESETS.includes(column_preset))
  if (!isValid) throw invalid('These are no column settings.')
  return {
    ...(column_visibility && { column_visibility }),
    ...(column_order && { column_order }),
    ...(column_preset && { column_preset }),
    ...(columns_sync_enabled !== undefined && { columns_sync_enabled }),
  }
}

export function syncRoutes({ people, store }: Backend) {
  const routes = new Hono()

  const personalOf = (id: string) =>
    store.get<SyncBootWire['personal']>('personal', id) ?? { ...NO_ONE_YET, sync_enabled: true }

  routes.get('/sync/boot', async (c) => {
    const { id } = await people.require(c)
    return c.json({ personal: personalOf(id) } satisfies SyncBootWire)
  })

  routes.get('/sync/personal', async (c) => c.json(personalOf((await people.require(c)).id)))

  routes.post('/sync/personal', async (c) => {
    const { id } = await people.require(c)
    const record = await readRecord(c)
    checkFields(record, { source: ['text'], 'sync_enabled?': ['boolean'] })
    const fields = readPersonal(record)
    const known = personalOf(id)
    const sync_enabled = record.source === 'toggle' ? record.sync_enabled === true : known.sync_enabled
    store.put('personal', id, { ...known, ...(sync_enabled && fields), sync_enabled })
    return c.json((sync_enabled ? {} : { skipped: 'sync_off' }) satisfies PersonalSavedWire)
  })

  routes.get('/sync/columns', async (c) => {
    const { id } = await people.require(c)
    return c.json(store.get<ColumnsWire>('columns', id) ?? {})
  })

  routes.post('/sync/columns', async (c) => {
    const { id } = await people.require(c)
    const change = readColumns(await readRecord(c))
    store.put('columns', id, { ...store.get<ColumnsWire>('columns', id), ...change })
    return c.json({})
  })

  routes.get('/sync/preferences', async (c) => {
    const { id } = await people.require(c)
    return c.json(store.get<PreferencesWire>('preferences', id) ?? {})
  })

  routes.post('/sync/preferences', async (c) => {
    const { id } = await people.require(c)
    const record = await readRecord(c)
    checkFields(record, {
      'theme?': ['text'],
      'language?': ['text'],
      'font?': ['text'],
      'colorblind_cues?': ['boolean'],
      'prefs_sync_enabled?': ['boolean'],
    })
    const { theme, language, font, colorblind_cues, prefs_sync_enabled } = record as PreferencesWire
    const change = { theme, language, font, colorblind_cues, prefs_sync_enabled }
    const given = Object.entries(change).filter(([, value]) => value !== undefined)
    store.put('preferences', id, {
      ...store.get<PreferencesWire>('preferences', id),
      ...Object.fromEntries(given),
    })
    return c.json({})
  })

  /** What of a person's settings follows them to their other devices. */
  routes.post('/sync/preferences/flags', async (c) => {
    const { id } = await people.require(c)
    const record = await readRecord(c)
    checkFields(record, { 'prefs_sync_enabled?': ['boolean'], 'columns_sync_enabled?': ['boolean'] })
    const { prefs_sync_enabled, columns_sync_enabled } = record as SyncFlagsWire
    const change = (kept: 'preferences' | 'columns', flag: SyncFlagsWire) =>
      store.put(kept, id, { ...store.get<SyncFlagsWire>(kept, id), ...flag })
    store.atomically(() => {
      if (prefs_sync_enabled !== undefined) change('preferences', { prefs_sync_enabled })
      if (columns_sync_enabled !== undefined) change('columns', { columns_sync_enabled })
    })
    return c.json({})
  })

  return routes
}
