import { useEffect, useId } from 'react'

// Whoever would interrupt the person (a new version that wants to reload the page) waits while one is open.
const openModals = new Set<string>()

/** Returns the function that releases the token, once. */
export function registerOpenModal(token: string): () => void {
  openModals.add(token)
  let released = false
  return () => {
    if (released) return
    released = true
    openModals.delete(token)
  }
}

export const isAnyModalOpen = () => openModals.size > 0

export function useOpenModal(open: boolean) {
  const token = useId()
  useEffect(() => {
    if (open) return registerOpenModal(token)
  }, [open, token])
}
