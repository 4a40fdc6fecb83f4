import { type RefObject, useCallback, useRef } from 'react'

export type ItemElements = RefObject<Map<string, HTMLElement>>

/** The elements of a list's items, by their keys. */
export function useItemElements() {
  const elements = useRef(new Map<string, HTMLElement>())
  const refs = useRef(new Map<string, (element: HTMLElement | null) => void>())
  /** Returns the same function for the same key. Otherwise, every drawing would register the element again. */
  const itemRef = useCallback((key: string) => {
    const known = refs.current.get(key)
    if (known) return known
    const register = (element: HTMLElement | null) => {
      if (element) elements.current.set(key, element)
      else elements.current.delete(key)
    }
    refs.current.set(key, register)
    return register
  }, [])
  return { elements, itemRef }
}
