import { useEffect, useEffectEvent } from 'react'

// What "back" closes first: the phone's back button and the browser's back ask here before they move
// between views. Each popup owns its entry and takes only that one off, whatever has opened or been
// redrawn in the meantime.
interface Entry {
  handler: () => void
}

const entries: Entry[] = []

/** Answers the function that takes this entry off again. */
export function pushBackHandler(handler: () => void): () => void {
  const entry = { handler }
  entries.push(entry)
  return () => {
    const place = entries.indexOf(entry)
    if (place >= 0) entries.splice(place, 1)
  }
}

/** Runs the handler on top; it stays until its popup has closed. False when there was none. */
export function handleBack(): boolean {
  const top = entries.at(-1)
  top?.handler()
  return top !== undefined
}

export function usePortalBackHandler(active: boolean, handler: () => void) {
  const goBack = useEffectEvent(handler)
  useEffect(() => {
    if (active) return pushBackHandler(() => goBack())
  }, [active])
}
