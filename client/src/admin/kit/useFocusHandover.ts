import { useLayoutEffect, useRef } from 'react'

/** For a message that disappears when its button was pressed: the focus moves to the part of the screen around it. */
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
