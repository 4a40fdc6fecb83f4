import { SESSION_KEYS, STORAGE_KEYS } from '../../../../data/storageKeys'
import type { Bilingual } from '../../../../lib/bilingual'
import { DEVICE_ROWS } from './device'
import { FIGURE_ROWS } from './figures'
import { MAIN_ROWS } from './main'
import type { CookieCategory, Row, StorageKind, StoredName } from './row'

/** What the application keeps on a person's device under one name. */
export interface StorageCatalogueEntry {
  name: Bilingual
  /** A key or a pattern of keys, not a label. */
  isKey: boolean
  storage: StorageKind
  category: CookieCategory
  purpose: Bilingual
  retention: Bilingual
}

/** Doesn't compile while a key has no row: the message names it. */
const ROWS = { ...MAIN_ROWS, ...FIGURE_ROWS, ...DEVICE_ROWS } satisfies Record<StoredName, Row>

const KEYS: Readonly<Record<string, string>> = { ...STORAGE_KEYS, ...SESSION_KEYS }

function entryOf([id, row]: [string, Row]): StorageCatalogueEntry {
  const { name = KEYS[id] ?? id, category = 'necessary', kept } = row
  const isKey = typeof name === 'string'
  return {
    name: isKey ? { en: name, fr: name } : name,
    isKey,
    storage: row.storage ?? (id in SESSION_KEYS ? 'sessionStorage' : 'localStorage'),
    category,
    purpose: row,
    retention: kept,
  }
}

/** One entry for each name: keys with the same beginning and the same purpose share one. */
export const ENTRIES: readonly StorageCatalogueEntry[] = [
  ...new Map(Object.entries(ROWS).map((row) => [entryOf(row).name.en, entryOf(row)])).values(),
]
