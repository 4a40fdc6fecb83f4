import { type RefObject, useEffect, useEffectEvent } from 'react'
import { focusableIn, tryFocus } from '../overlay/focus'

/** The panel stands at the end of the page: Tab goes into it from its button, and out of it back to the button. */
export function useDropdownKeys(
  active: boolean,
  triggerRef: RefObject<HTMLElement | null>,
  panelRef: RefObject<HTMLElement | null>,
  close: () => void,
) {
  const onKey = useEffectEvent((event: KeyboardEvent) => {
    const isBack = event.shiftKey
    if (event.defaultPrevented || !['Escape', 'Tab'].includes(event.key)) return
    const controls = panelRef.current ? focusableIn(panelRef.current) : []
    const focused = document.activeElement
    if (event.key === 'Tab' && focused === triggerRef.current && !isBack && controls[0]) {
      tryFocus(controls[0])
    } else if (event.key === 'Escape' || focused === (isBack ? controls[0] : controls.at(-1))) {
      close()
      tryFocus(triggerRef.current)
    } else return
    event.preventDefault()
  })
  useEffect(() => {
    if (!active) return
    // Before the document hears of it, where the dialog around the dropdown listens.
    const listen = (event: KeyboardEvent) => onKey(event)
    document.body.addEventListener('keydown', listen)
    return () => document.body.removeEventListener('keydown', listen)
  }, [active])
}
