import { useEffect, useId } from 'react'
import { createStore, useStoreSlice } from '../../lib/store'

// While a dialog is open, nothing may interrupt the person: news wait, and so does a new version that would reload the
// page.
const openModals = createStore<ReadonlySet<string>>(new Set())

/** Returns a function that releases the token. Further calls do nothing. */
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
