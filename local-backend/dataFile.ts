// The database's file, and what a killed process may have left beside it.
import fs from 'node:fs'
import { join, resolve } from 'node:path'

/** A write takes milliseconds; a lock that is older was left behind. */
const LONGEST_WRITE_MS = 2000
const ROOM_BYTES = 64 * 1024

const lockOf = (file: string) => `${file}.lock`
const madeAt = (path: string) => fs.statSync(path, { throwIfNoEntry: false })?.mtimeMs

/** The database only reports that it failed. Trying to write shows the file system's reason. */
function tryToWrite(folder: string, file: string) {
  fs.closeSync(fs.openSync(file, 'a'))
  const probe = join(folder, `room-${process.pid}`)
  try {
    fs.writeFileSync(probe, Buffer.alloc(ROOM_BYTES))
  } finally {
    fs.rmSync(probe, { force: true })
  }
}

/** The database locks with a folder. One left by a killed process would keep every later start out. */
function removeStaleLock(file: string) {
  const lock = lockOf(file)
  const heldSince = madeAt(lock)
  if (heldSince === undefined) return
  const waitMs = Math.min(Math.max(heldSince + LONGEST_WRITE_MS - Date.now(), 0), LONGEST_WRITE_MS)
  Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, waitMs)
  if (madeAt(lock) === heldSince) fs.rmSync(lock, { recursive: true, force: true })
}

export function prepareDataFile(folder: string): string {
  const file = resolve(folder, 'talvo.db')
  // Only for this user: the folder contains what people sign in with.
  fs.mkdirSync(folder, { recursive: true, mode: 0o700 })
  tryToWrite(folder, file)
  removeStaleLock(file)
  return file
}

/**
 * Runs the first statement on a database. It has to undo a write that a killed process left unfinished. But the library
 * mistakes its own lock for that of another writer, doesn't undo anything, and then finds the file damaged. So the lock
 * is hidden from it meanwhile.
 */
export function withoutOwnLock(file: string, firstStatement: () => void) {
  const { accessSync } = fs
  fs.accessSync = (path, mode) => {
    if (path === lockOf(file)) throw new Error('No lock of somebody else.')
    accessSync(path, mode)
  }
  try {
    firstStatement()
  } finally {
    fs.accessSync = accessSync
  }
}
