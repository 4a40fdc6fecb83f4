import { createContext, type ReactNode, use, useEffect, useState } from 'react'
import { UndoToastStack } from './UndoToastStack'
import { createUndoStack, type UndoStack } from './undoStack'

const UndoToastContext = createContext<UndoStack['push']>(() => {})

/** Returns a function that shows a notice with an "Undo" button. */
export const useUndoToast = () => use(UndoToastContext)

/** In these fields, Ctrl+Z undoes what was typed. */
const FIELDS = 'input, textarea, select, [contenteditable]:not([contenteditable="false"])'

function isUndoKey({ ctrlKey, metaKey, shiftKey, key, target }: KeyboardEvent) {
  const isInField = target instanceof Element && target.closest(FIELDS) !== null
  return (ctrlKey || metaKey) && !shiftKey && key.toLowerCase() === 'z' && !isInField
}

/** Lets Ctrl+Z undo the last action, anywhere on the page. */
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
