import { useSyncExternalStore } from 'react'

/** A value outside the component tree that components can follow. */
export interface Store<T> {
  get: () => T
  /** Replaces the value. Listeners are called only if it differs from the one before. */
  set: (next: T | ((current: T) => T)) => void
  subscribe: (listener: () => void) => () => void
}

export function createStore<T>(initial: T): Store<T> {
  let value = initial
  const listeners = new Set<() => void>()
  return {
    get: () => value,
    set(next) {
      const replacement = typeof next === 'function' ? (next as (current: T) => T)(value) : next
      if (Object.is(replacement, value)) return
      value = replacement
      for (const listener of Array.from(listeners)) listener()
    },
    subscribe(listener) {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
  }
}

export const useStore = <T>(store: Store<T>): T => useSyncExternalStore(store.subscribe, store.get, store.get)

/**
 * A part of a store's value. The component is drawn again only when that part changes, so `select` must return a plain
 * value: a new object would count as a change each time.
 */
export const useStoreSlice = <T, S>(store: Store<T>, select: (value: T) => S): S =>
  useSyncExternalStore(
    store.subscribe,
    () => select(store.get()),
    () => select(store.get()),
  )
