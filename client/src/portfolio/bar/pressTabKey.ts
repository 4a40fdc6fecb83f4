import type { KeyboardEvent } from 'react'

interface TabActions {
  /** Counted from the end where it is negative. */
  focus: (index: number) => void
  open: () => void
  rename: () => void
  remove: () => void
  /** Changes the order. */
  move: (to: number) => void
}

/** What the keys do on the tab at this place of the row. */
export function pressTabKey(event: KeyboardEvent, index: number, isOpen: boolean, actions: TabActions) {
  const { focus, open, rename, move } = actions
  // The next tab takes the focus: a key that is held down must not empty the row.
  const remove = () => !event.repeat && actions.remove()
  const step = { ArrowRight: 1, ArrowLeft: -1 }[event.key]
  const keys: Record<string, () => void> = {
    Home: () => focus(0),
    End: () => focus(-1),
    Enter: isOpen ? rename : open,
    ' ': open,
    F2: rename,
    Delete: remove,
    Backspace: remove,
  }
  const act = step ? () => (event.ctrlKey || event.metaKey ? move : focus)(index + step) : keys[event.key]
  if (!act) return
  event.preventDefault()
  act()
}
