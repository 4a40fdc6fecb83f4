import { useLayoutEffect, useRef } from 'react'

/** A message goes once its button has worked: the focus stays in the part of the screen that it was about. */
export function useFocusHandover() {
  const panel = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const element = panel.current
    const surroundings = element?.parentElement
    return () => {
      if (!surroundings || !element.contains(document.activeElement)) return
      if (!surroundings.hasAttribute('tabindex')) surroundings.tabIndex = -1
      surroundings.focus({ preventScroll: true })
    }
  }, [])
  return panel
}
