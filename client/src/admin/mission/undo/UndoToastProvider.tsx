import { createContext, type ReactNode, use, useEffect, useState } from 'react'
import { UndoToastStack } from './UndoToastStack'
import { createUndoStack, type UndoStack } from './undoStack'

const UndoToastContext = createContext<UndoStack['push']>(() => {})

/** Shows a notice of what was done, with a way back. */
export const useUndoToast = () => use(UndoToastContext)

/** There the keys belong to what is being filled in. */
const FIELDS = 'input, textarea, select, [contenteditable]:not([contenteditable="false"])'

function isUndoKey({ ctrlKey, metaKey, shiftKey, key, target }: KeyboardEvent) {
  const isInField = target instanceof Element && target.closest(FIELDS) !== null
  return (ctrlKey || metaKey) && !shiftKey && key.toLowerCase() === 'z' && !isInField
}

/** While it is there, Ctrl+Z takes back what was done last, wherever on the page it is pressed. */
export function UndoToastProvider({ children }: { children: ReactNode }) {
  const [stack] = useState(createUndoStack)
  useEffect(() => {
    const onKey = (event: KeyboardEvent) => {
      if (isUndoKey(event) && stack.takeLatest()) event.preventDefault()
    }
    window.addEventListener('keydown', onKey)
    return () => window.removeEventListener('keydown', onKey)
  }, [stack])
  return (
    <UndoToastContext value={stack.push}>
      {children}
      <UndoToastStack stack={stack} />
    </UndoToastContext>
  )
}
