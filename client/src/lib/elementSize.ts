import { type RefObject, useCallback, useEffect, useEffectEvent, useState } from 'react'

const listeners = new Map<Element, Set<() => void>>()
let observer: ResizeObserver | undefined

/**
 * One observer for the whole page. Returns a function that stops it. Browsers without `ResizeObserver` never call the
 * listener.
 */
export function observeSize(element: Element, listener: () => void): () => void {
  if (typeof ResizeObserver === 'undefined') return () => {}
  observer ??= new ResizeObserver((entries) => {
    for (const { target } of entries) for (const listen of Array.from(listeners.get(target) ?? [])) listen()
  })
  const known = listeners.get(element)
  if (known) known.add(listener)
  else {
    listeners.set(element, new Set([listener]))
    observer.observe(element)
  }
  return () => {
    const rest = listeners.get(element)
    rest?.delete(listener)
    if (rest?.size !== 0) return
    listeners.delete(element)
    observer?.unobserve(element)
  }
}

export function useSizeChanges(ref: RefObject<Element | null>, onChange: () => void) {
  const listen = useEffectEvent(onChange)
  useEffect(() => (ref.current ? observeSize(ref.current, () => listen()) : undefined), [ref])
}

/** Whether an element has any size: nothing in a collapsed section does. */
export function useElementVisible<E extends Element = HTMLDivElement>() {
  const [visible, setVisible] = useState(false)
  const ref = useCallback((element: E | null) => {
    if (!element) return
    const update = () => {
      const { width, height } = element.getBoundingClientRect()
      setVisible(width > 0 && height > 0)
    }
    update()
    return observeSize(element, update)
  }, [])
  return { ref, visible }
}

/** Pixels; 0 until the element is there. */
export function useElementWidth() {
  const [width, setWidth] = useState(0)
  const ref = useCallback((element: HTMLElement | null) => {
    if (!element) return
    const update = () => setWidth(element.offsetWidth)
    update()
    return observeSize(element, update)
  }, [])
  return { ref, width }
}
