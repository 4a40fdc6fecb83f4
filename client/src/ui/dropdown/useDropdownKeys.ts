import { type RefObject, useEffect, useEffectEvent } from 'react'
import { nextByKey } from '../listKeys'
import { focusableIn, focusedElement, tabOrder, tryFocus } from '../overlay/focus'

/** The items of a menu or a list that can be chosen. */
export const itemsIn = (panel: HTMLElement | null) => [
  ...(panel?.querySelectorAll<HTMLButtonElement>('[role^="menuitem"], [role="option"]') ?? []),
]

/**
 * The keys for a panel that belongs to a button, but is at the end of the page's elements. In a menu, the arrow keys go
 * through the items, and Tab leaves it. In any other panel, Tab leads from the button into the panel, and from its end
 * back to the button.
 */
export function useDropdownKeys(
  active: boolean,
  triggerRef: RefObject<HTMLElement | null>,
  panelRef: RefObject<HTMLElement | null>,
  close: () => void,
) {
  const leave = (event: KeyboardEvent) => {
    event.preventDefault()
    close()
    tryFocus(triggerRef.current)
  }

  const onMenuKey = (event: KeyboardEvent, items: HTMLButtonElement[], place: number) => {
    const next = nextByKey(event.key, items, place)
    if (next !== undefined) {
      event.preventDefault()
      items[next]?.focus({ preventScroll: true })
      items[next]?.scrollIntoView({ block: 'nearest' })
    } else if (event.key === 'Escape') leave(event)
    else if (event.key === 'Tab') {
      leave(event)
      const order = tabOrder()
      const button = order.findIndex((control) => control === triggerRef.current)
      tryFocus(order[button + (event.shiftKey ? -1 : 1)])
    }
  }

  const onPanelKey = (event: KeyboardEvent) => {
    if (event.key === 'Escape') return leave(event)
    if (event.key !== 'Tab') return
    const panel = panelRef.current
    const controls = panel ? focusableIn(panel) : []
    const focused = focusedElement()
    const isBack = event.shiftKey
    // The panel itself can have the focus, before its first control.
    const edges = isBack ? [panel, controls[0]] : [controls.at(-1) ?? panel]
    if (focused === triggerRef.current && !isBack && controls[0]) {
      event.preventDefault()
      tryFocus(controls[0])
    } else if (focused && edges.includes(focused)) leave(event)
    // Otherwise, a dialog around the button would take the focus back.
    else if (panel?.contains(focused)) event.stopPropagation()
  }

  const onKey = useEffectEvent((event: KeyboardEvent) => {
    if (event.defaultPrevented) return
    const items = itemsIn(panelRef.current)
    const place = items.findIndex((item) => item === focusedElement())
    if (place >= 0) onMenuKey(event, items, place)
    else onPanelKey(event)
  })
  useEffect(() => {
    if (!active) return
    // On the body, so that it is called before the document's listener, which a dialog around the dropdown uses.
    const listen = (event: KeyboardEvent) => onKey(event)
    document.body.addEventListener('keydown', listen)
    return () => document.body.removeEventListener('keydown', listen)
  }, [active])
}
