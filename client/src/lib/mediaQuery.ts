import { useCallback, useSyncExternalStore } from 'react'

/** False where media queries are missing or the query can't be read. */
export function matchesMedia(query: string): boolean {
  try {
    return window.matchMedia(query).matches
  } catch {
    return false
  }
}

function follow(query: string, listener: () => void): () => void {
  let list: MediaQueryList
  try {
    list = window.matchMedia(query)
  } catch {
    return () => {}
  }
  if (list.addEventListener) {
    list.addEventListener('change', listener)
    return () => list.removeEventListener('change', listener)
  }
  // Web views of older phones know only this form.
  list.addListener(listener)
  return () => list.removeListener(listener)
}

export function useMedia(query: string): boolean {
  const subscribe = useCallback((listener: () => void) => follow(query, listener), [query])
  return useSyncExternalStore(
    subscribe,
    () => matchesMedia(query),
    () => false,
  )
}
