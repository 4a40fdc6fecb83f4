import { Undo2, X } from 'lucide-react'
import { createPortal } from 'react-dom'
import { bilingual } from '../../../lib/bilingual'
import { useStore } from '../../../lib/store'
import { useTexts } from '../../../state/language/useTexts'
import { useBottomEdge } from '../../../ui/bottomEdge/useBottomEdge'
import { Button } from '../../../ui/button/Button'
import { passFocusOn } from '../../../ui/overlay/focus'
import type { UndoStack } from './undoStack'
import './undoToasts.css'

const TEXTS = bilingual({
  region: { en: 'What you just did', fr: 'Ce que vous venez de faire' },
  undo: { en: 'Undo', fr: 'Annuler' },
  close: { en: 'Close', fr: 'Fermer' },
  hint: {
    en: 'Ctrl+Z to undo the most recent action',
    fr: 'Ctrl+Z pour annuler la dernière action',
  },
})

/** The latest stands nearest to the edge. The application's own notices stand above them all. */
export function UndoToastStack({ stack }: { stack: UndoStack }) {
  const text = useTexts(TEXTS)
  const toasts = useStore(stack.store)
  const edgeRef = useBottomEdge('undo')
  if (toasts.length === 0) return null
  return createPortal(
    <section ref={edgeRef} className="mission-undo" aria-label={text.region}>
      <ul data-ph-mask="words">
        {toasts.toReversed().map((toast) => (
          <li key={toast.id} className="mission-undo__toast">
            <span>{toast.label}</span>
            {toast.undo && (
              <Button
                size="sm"
                onClick={() => {
                  passFocusOn()
                  stack.take(toast)
                }}
              >
                <Undo2 size={14} aria-hidden />
                {text.undo}
              </Button>
            )}
            <Button
              size="sm"
              iconOnly
              aria-label={text.close}
              onClick={() => {
                passFocusOn()
                stack.dismiss(toast.id)
              }}
            >
              <X size={14} aria-hidden />
            </Button>
          </li>
        ))}
      </ul>
      {toasts.some(({ undo }) => undo) && <p>{text.hint}</p>}
    </section>,
    document.body,
  )
}
