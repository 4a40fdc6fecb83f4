import { useEffect, useEffectEvent } from 'react'
import { createStore, useStoreSlice } from '../../lib/store'

// What Back closes first. The phone's back button and the browser's ask here before they change the view. Each popup
// removes only its own entry, whatever was opened or drawn again in the meantime.
/** `entryState` is the state of the history entry to which the browser has gone back. The phone's button has none. */
type BackHandler = (entryState?: unknown) => void

interface Entry {
  handler: BackHandler
}

const entries: Entry[] = []

/** Returns a function that removes this entry. */
export function pushBackHandler(handler: BackHandler): () => void {
  const entry = { handler }
  entries.push(entry)
  return () => {
    const place = entries.indexOf(entry)
    if (place >= 0) entries.splice(place, 1)
  }
}

/** Runs the handler on top. Its entry stays until the popup has closed. False when there was none. */
export function handleBack(entryState?: unknown): boolean {
  const top = entries.at(-1)
  top?.handler(entryState)
  return top !== undefined
}

/** Counts open dialogs, menus and lists. An open calculator isn't one: it has entries in the browser's history. */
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
