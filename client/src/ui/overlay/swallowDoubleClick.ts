const DOUBLE_CLICK_MS = 500

/**
 * For a press that puts something new in place of what was pressed: a second press, made out of habit, neither
 * presses what is there now nor takes the focus from it. Returns what ends it early.
 */
export function swallowDoubleClick() {
  const swallow = (event: MouseEvent) => {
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
