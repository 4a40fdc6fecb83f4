/** Browsers count a press within half a second as a second one, and its click comes only when it is released. */
const DOUBLE_CLICK_MS = 700

/**
 * For a press that replaces the pressed element by something new. People who double-click out of habit then don't press
 * the new element, and don't take the focus from it. Returns a function that ends this early.
 */
export function swallowDoubleClick() {
  const swallow = (event: MouseEvent) => {
    // Pressed elsewhere, this begins a double click of its own, perhaps one that selects a figure to replace it.
    if (event.detail === 1 && event.type === 'mousedown') return end()
    if (event.detail < 2) return
    event.preventDefault()
    event.stopPropagation()
  }
  const events = ['mousedown', 'click'] as const
  for (const name of events) window.addEventListener(name, swallow, true)
  const end = () => {
    clearTimeout(timer)
    for (const name of events) window.removeEventListener(name, swallow, true)
  }
  const timer = setTimeout(end, DOUBLE_CLICK_MS)
  return end
}

/** For a button in whose place another one soon is, perhaps one that removes something. */
export const pressOnce = (act: () => void) => () => {
  act()
  swallowDoubleClick()
}
