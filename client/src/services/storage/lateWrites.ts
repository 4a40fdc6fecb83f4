// Storing a long text takes longer than the screen may take to answer. Such a text is written once the screen has been
// drawn, and in any case before somebody reads its key or leaves the page.
import type { StorageKey } from '../../data/storageKeys'

/** Gives what follows a drawing, such as the next letter typed, its turn first. */
const PAUSE_MS = 50
/** For a window that says it is visible and isn't drawn. */
const LATEST_MS = 300

const waiting = new Map<StorageKey, () => void>()

/** Nobody finds an old text where a newer one is on its way. */
export function settleLateWrite(key: StorageKey) {
  const write = waiting.get(key)
  waiting.delete(key)
  write?.()
}

/** The key was removed or written over. */
export const dropLateWrite = (key: StorageKey) => void waiting.delete(key)

export const dropLateWrites = () => waiting.clear()

export const settleLateWrites = () => Array.from(waiting.keys()).forEach(settleLateWrite)

let isWatching = false

function watchForLeaving() {
  if (isWatching) return
  isWatching = true
  window.addEventListener('pagehide', settleLateWrites)
  document.addEventListener('visibilitychange', settleLateWrites)
}

/** `write` is called once, for the newest text of its key. */
export function writeAfterPaint(key: StorageKey, write: () => void) {
  waiting.set(key, write)
  // A page in the background isn't drawn, and may be closed without a word.
  if (document.hidden) return settleLateWrite(key)
  watchForLeaving()
  const settle = () => settleLateWrite(key)
  setTimeout(settle, LATEST_MS)
  // Frames are announced before they are drawn.
  requestAnimationFrame(() => setTimeout(settle, PAUSE_MS))
}
