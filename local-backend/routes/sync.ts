/*
 * Keeps a person's settings in three documents under their id: personal figures, columns and
 * preferences. Writing merges the sent fields over the stored ones, so a device can send just what
 * changed. Each document also holds its own sync flag. For personal figures the flag decides
 * whether sent fields are stored; for the other two it is only kept and handed back.
 */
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

/** The answer for somebody who has saved nothing yet. */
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

/**
 * Null is a value here: it clears a figure, while a field that isn't sent keeps what is stored.
 */
const PERSONAL_FIELDS = {
  'salary?': ['number', 'null'],
  'province?': ['text', 'null'],
  'birth_year?': ['number', 'null'],
  'expected_return?': ['number', 'null'],
  'inflation_rate?': ['number', 'null'],
  'monthly_expenses?': ['number', 'null'],
  'emergency_cash?': ['number', 'null'],
  'non_mortgage_debt?': ['number', 'null'],
} as const satisfies Record<`${keyof PersonalWire}?`, unknown>

const COLUMN_PRESETS = ['compact', 'standard', 'analyst'] as const

/**
 * An empty object passes too.
 */
const isVisibility = (value: object): value is Record<string, boolean> =>
  Object.values(value).every((isShown) => typeof isShown === 'boolean')

function readColumns(record: Record<string, unknown>): ColumnsWire {
  const { column_visibility, column_order, column_preset, ...flag } = checkFields(record, {
    'column_visibility?': ['object'],
    'column_order?': ['list'],
    'column_preset?': ['text'],
    'columns_sync_enabled?': ['boolean'],
  })
  // An unknown preset becomes undefined and then differs from what was sent; a missing one is
  // undefined on both sides and passes.
  const preset = COLUMN_PRESETS.find((known) => known === column_preset)
  if (
    (column_visibility && !isVisibility(column_visibility)) ||
    (column_order && !column_order.every((section) => typeof section === 'string')) ||
    preset !== column_preset
  ) {
    throw invalid('These are no column settings.')
  }
  return {
    ...flag,
    ...(column_visibility && { column_visibility }),
    ...(column_order && { column_order }),
    ...(preset && { column_preset: preset }),
  }
}

export function syncRoutes({ people, store }: Backend) {
  const routes = new Hono()

  // Until something is stored, sync counts as switched on, so a first save needs no toggle before
  // it.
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
    const { source, sync_enabled: wanted } = checkFields(record, {
      source: ['text'],
      'sync_enabled?': ['boolean'],
    })
    const fields = checkFields(record, PERSONAL_FIELDS)
    const known = personalOf(id)
    // Only a toggle can change the flag; from any other source, a sent flag is ignored. A toggle
    // without a flag switches sync off.
    const sync_enabled = source === 'toggle' ? wanted === true : known.sync_enabled
    // With sync off, the sent figures are dropped but the stored ones stay. If 50000 is stored as
    // the salary and a toggle to false brings 60000, 50000 remains. A toggle to true stores its
    // figures at once.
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
    // The merge is one level deep: a sent column_visibility replaces the whole stored one. Before
    // the first save, spreading undefined adds nothing.
    store.put('columns', id, { ...store.get<ColumnsWire>('columns', id), ...change })
    return c.json({})
  })

  routes.get('/sync/preferences', async (c) => {
    const { id } = await people.require(c)
    return c.json(store.get<PreferencesWire>('preferences', id) ?? {})
  })

  routes.post('/sync/preferences', async (c) => {
    const { id } = await people.require(c)
    const change = checkFields(await readRecord(c), {
      'theme?': ['text'],
      'language?': ['text'],
      'font?': ['text'],
      'colorblind_cues?': ['boolean'],
      'prefs_sync_enabled?': ['boolean'],
    })
    store.put('preferences', id, { ...store.get<PreferencesWire>('preferences', id), ...change })
    return c.json({})
  })

  /** Which settings are kept in sync with the person's other devices. */
  routes.post('/sync/preferences/flags', async (c) => {
    const { id } = await people.require(c)
    const { prefs_sync_enabled, columns_sync_enabled } = checkFields(await readRecord(c), {
      'prefs_sync_enabled?': ['boolean'],
      'columns_sync_enabled?': ['boolean'],
    })
    const change = (kept: 'preferences' | 'columns', flag: SyncFlagsWire) =>
      store.put(kept, id, { ...store.get<SyncFlagsWire>(kept, id), ...flag })
    // Both flags are written together, so that a request for two can't change just one.
    store.atomically(() => {
      // Compared with undefined, because false is a choice that has to be stored.
      if (prefs_sync_enabled !== undefined) change('preferences', { prefs_sync_enabled })
      if (columns_sync_enabled !== undefined) change('columns', { columns_sync_enabled })
    })
    return c.json({})
  })

  return routes
}
