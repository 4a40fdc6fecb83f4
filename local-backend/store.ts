import { mkdirSync, rmSync } from 'node:fs'
import { join } from 'node:path'
import sqlite from 'node-sqlite3-wasm'

/** Documents by collection and id, in one database file. */
export interface Store {
  get<T>(collection: string, id: string): T | null
  put(collection: string, id: string, document: object): void
  remove(collection: string, id: string): void
  /** In the order in which they were first put. */
  list<T>(collection: string, idPrefix?: string): T[]
  clear(): void
  close(): void
}

export function openStore(folder: string): Store {
  mkdirSync(folder, { recursive: true })
  const file = join(folder, 'talvo.db')
  // The library locks with a folder. One left by a killed process would keep every later start out, and this
  // process is the file's only user.
  rmSync(`${file}.lock`, { recursive: true, force: true })
  const database = new sqlite.Database(file)
  database.exec(`CREATE TABLE IF NOT EXISTS documents (
    collection TEXT NOT NULL, id TEXT NOT NULL, body TEXT NOT NULL, PRIMARY KEY (collection, id))`)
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
    list: <T>(collection: string, idPrefix = '') =>
      database
        .all('SELECT body FROM documents WHERE collection = ? AND substr(id, 1, ?) = ? ORDER BY rowid', [
          collection,
          idPrefix.length,
          idPrefix,
        ])
        .map((row) => parse<T>(row)),
    clear: () => database.exec('DELETE FROM documents'),
    close: () => database.close(),
  }
}
