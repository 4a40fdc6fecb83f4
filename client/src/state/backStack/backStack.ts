import { useEffect, useEffectEvent } from 'react'
import { createStore, useStoreSlice } from '../../lib/store'

// What "back" closes first: the phone's back button and the browser's back ask here before they move
// between views. Each popup owns its entry and takes only that one off, whatever has opened or been
// redrawn in the meantime.
/** `entryState` is that of the history entry that the browser has gone back to; the phone's button goes nowhere. */
type BackHandler = (entryState?: unknown) => void

interface Entry {
  handler: BackHandler
}

const entries: Entry[] = []

/** Returns the function that takes this entry off again. */
export function pushBackHandler(handler: BackHandler): () => void {
  const entry = { handler }
  entries.push(entry)
  return () => {
    const place = entries.indexOf(entry)
    if (place >= 0) entries.splice(place, 1)
  }
}

/** Runs the handler on top; it stays until its popup has closed. False when there was none. */
export function handleBack(entryState?: unknown): boolean {
  const top = entries.at(-1)
  top?.handler(entryState)
  return top !== undefined
}

/** Dialogs, menus and lists; an open calculator has entries of its own in the browser's history. */
const openPopups = createStore(0)
export const isAnyPopupOpen = () => openPopups.get() > 0
export const useAnyPopupOpen = () => useStoreSlice(openPopups, (count) => count > 0)

export function usePortalBackHandler(active: boolean, handler: () => void) {
  const goBack = useEffectEvent(handler)
  useEffect(() => {
    if (!active) return
    const release = pushBackHandler(() => goBack())
    openPopups.set((count) => count + 1)
    return () => {
      release()
      openPopups.set((count) => count - 1)
    }
  }, [active])
}
