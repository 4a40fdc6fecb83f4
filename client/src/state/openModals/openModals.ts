import { useEffect, useId } from 'react'
import { createStore, useStoreSlice } from '../../lib/store'

// Whoever would interrupt the person (a new version that wants to reload the page, news) waits while one is open.
const openModals = createStore<ReadonlySet<string>>(new Set())

/** Returns the function that releases the token, once. */
export function registerOpenModal(token: string): () => void {
  openModals.set((open) => new Set([...open, token]))
  let released = false
  return () => {
    if (released) return
    released = true
    openModals.set((open) => new Set([...open].filter((other) => other !== token)))
  }
}

export const isAnyModalOpen = () => openModals.get().size > 0
export const useAnyModalOpen = () => useStoreSlice(openModals, ({ size }) => size > 0)

export function useOpenModal(open: boolean) {
  const token = useId()
  useEffect(() => {
    if (open) return registerOpenModal(token)
  }, [open, token])
}
