import type { WindowEvents } from '../data/windowEvents'

type Name = keyof WindowEvents
type DetailOf<K extends Name> = WindowEvents[K] extends void ? [] : [detail: WindowEvents[K]]

/** Does nothing where there is no window, as in a unit test. */
export function sendWindowEvent<K extends Name>(name: K, ...[detail]: DetailOf<K>) {
  if (typeof window === 'undefined') return
  window.dispatchEvent(new CustomEvent(name, { detail }))
}

/** Returns a function that stops listening. */
export function onWindowEvent<K extends Name>(name: K, listener: (detail: WindowEvents[K]) => void) {
  if (typeof window === 'undefined') return () => {}
  const handle = (event: Event) => listener((event as CustomEvent<WindowEvents[K]>).detail)
  window.addEventListener(name, handle)
  return () => window.removeEventListener(name, handle)
}
