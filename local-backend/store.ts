import sqlite from 'node-sqlite3-wasm'
import { prepareDataFile, withoutOwnLock } from './dataFile'

/** Documents by collection and id, in one database file. */
export interface Store {
  get<T>(collection: string, id: string): T | null
  put(collection: string, id: string, document: object): void
  remove(collection: string, id: string): void
  /** In the order in which they were first put. */
  list<T>(collection: string): T[]
  /** All of the changes or none. */
  atomically(change: () => void): void
  clear(): void
  close(): void
}

/** Another copy of the backend may be writing. */
const LONGEST_WAIT_MS = 2000

export function openStore(folder: string): Store {
  const file = prepareDataFile(folder)
  const database = new sqlite.Database(file)
  database.exec(`PRAGMA busy_timeout = ${LONGEST_WAIT_MS}`)
  withoutOwnLock(file, () =>
    database.exec(`CREATE TABLE IF NOT EXISTS documents (
      collection TEXT NOT NULL, id TEXT NOT NULL, body TEXT NOT NULL, PRIMARY KEY (collection, id))`),
  )
  const parse = <T>(row: unknown) => JSON.parse((row as { body: string }).body) as T
  return {
    get: <T>(collection: string, id: string) => {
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
    list: <T>(collection: string) =>
      database
        .all('SELECT body FROM documents WHERE collection = ? ORDER BY rowid', [collection])
        .map((row) => parse<T>(row)),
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
    clear: () => database.exec('DELETE FROM documents'),
    close: () => database.close(),
  }
}
