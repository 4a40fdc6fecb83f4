import sqlite from 'node-sqlite3-wasm'
import { prepareDataFile, withoutOwnLock } from './dataFile'

/** All collections. A new one also needs an entry in `personalData.ts`, which says to whom its documents belong. */
export type Collection =
  | 'accounts'
  | 'alert-mails'
  | 'answers'
  | 'audit-log'
  | 'columns'
  | 'consents'
  | 'controls'
  | 'cookie-consent'
  | 'csv-waitlist'
  | 'data-sources'
  | 'deleted-sessions'
  | 'feedback'
  | 'newsletter'
  | 'notice-marks'
  | 'notices'
  | 'one-time-tokens'
  | 'personal'
  | 'portfolios'
  | 'preferences'
  | 'profiles'
  | 'sessions'
  | 'settings'
  | 'suppressions'
  | 'tries'
  | 'widget-tokens'

/** Documents by collection and id, in one database file. */
export interface Store {
  get<T>(collection: Collection, id: string): T | null
  put(collection: Collection, id: string, document: object): void
  remove(collection: Collection, id: string): void
  /** All documents, in the order in which they were first stored. */
  list<T>(collection: Collection): T[]
  /** The same, with their ids. */
  entries<T>(collection: Collection): { id: string; document: T }[]
  /** Makes all of the changes, or none if one fails. */
  atomically(change: () => void): void
  /** The size of the whole file, and the number of documents in each collection. */
  size(): { bytes: number; counts: Record<string, number> }
  clear(): void
  isOpen(): boolean
  close(): void
}

/** Another process with the same data folder may be writing. */
const LONGEST_WAIT_MS = 2000

export function openStore(folder: string): Store {
  const file = prepareDataFile(folder)
  const database = new sqlite.Database(file)
  database.exec(`PRAGMA busy_timeout = ${LONGEST_WAIT_MS}`)
  // What was removed can't be read from the file either.
  database.exec('PRAGMA secure_delete = ON')
  withoutOwnLock(file, () =>
    database.exec(`CREATE TABLE IF NOT EXISTS documents (
      collection TEXT NOT NULL, id TEXT NOT NULL, body TEXT NOT NULL, PRIMARY KEY (collection, id))`),
  )
  const parse = <T>(row: unknown) => JSON.parse((row as { body: string }).body) as T
  const entries = <T>(collection: Collection) =>
    database
      .all('SELECT id, body FROM documents WHERE collection = ? ORDER BY rowid', [collection])
      .map((row) => ({ id: row.id as string, document: parse<T>(row) }))
  return {
    get: <T>(collection: Collection, id: string) => {
      const row = database.get('SELECT body FROM documents WHERE collection = ? AND id = ?', [collection, id])
      return row ? parse<T>(row) : null
    },
    put(collection, id, document) {
      database.run(
        `INSERT INTO documents (collection, id, body) VALUES (?, ?, ?)
         ON CONFLICT (collection, id) DO UPDATE SET body = excluded.body`,
        [collection, id, JSON.stringify(document)],
      )
    },
    remove(collection, id) {
      database.run('DELETE FROM documents WHERE collection = ? AND id = ?', [collection, id])
    },
    list: <T>(collection: Collection) => entries<T>(collection).map(({ document }) => document),
    entries,
    atomically(change) {
      database.exec('BEGIN IMMEDIATE')
      try {
        change()
        database.exec('COMMIT')
      } catch (error) {
        if (database.inTransaction) database.exec('ROLLBACK')
        throw error
      }
    },
    size() {
      const file = database.get(
        'SELECT page_count * page_size AS bytes FROM pragma_page_count, pragma_page_size',
      )
      const rows = database.all('SELECT collection, COUNT(*) AS count FROM documents GROUP BY collection')
      return {
        bytes: Number(file?.bytes),
        counts: Object.fromEntries(rows.map(({ collection, count }) => [collection, Number(count)])),
      }
    },
    clear: () => database.exec('DELETE FROM documents'),
    isOpen: () => database.isOpen,
    close: () => database.close(),
  }
}
