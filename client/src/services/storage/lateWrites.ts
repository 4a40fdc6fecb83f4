// Storing a long text can take so long that the screen responds late. Such a text is written once the screen has been
// drawn, and in any case before its key is read or the page is left.
import type { StorageKey } from '../../data/storageKeys'

/** Lets whatever comes right after the drawing, such as the next typed letter, go first. */
const PAUSE_MS = 50
/** Some windows report that they are visible but are never drawn. Then the text is written after this time. */
const LATEST_MS = 300

const waiting = new Map<StorageKey, () => void>()

/** Writes the waiting text of a key, so that no reader finds the old one. */
export function settleLateWrite(key: StorageKey) {
  const write = waiting.get(key)
  waiting.delete(key)
  write?.()
}

/** For a key that was removed or overwritten. */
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

/** `write` is called once, for the newest text of the key. */
export function writeAfterPaint(key: StorageKey, write: () => void) {
  waiting.set(key, write)
  // A page in the background isn't drawn, and can be closed without any event.
  if (document.hidden) return settleLateWrite(key)
  watchForLeaving()
  const settle = () => settleLateWrite(key)
  setTimeout(settle, LATEST_MS)
  // This callback runs before the frame is drawn, hence the pause.
  requestAnimationFrame(() => setTimeout(settle, PAUSE_MS))
}
