import { useEffect } from 'react'
import { createPortal } from 'react-dom'
import { dismissToast, toastStore, useToasts } from '../../state/toasts/toasts'
import { useBottomEdge } from '../bottomEdge/useBottomEdge'
import { ToastItem } from './ToastItem'
import './toast.css'

/** Draws every toast. Mounted once. */
export function ToastContainer() {
  const toasts = useToasts()
  const edgeRef = useBottomEdge('toast')
  const isShown = toasts.length > 0

  useEffect(() => {
    if (!isShown) return
    const onKey = (event: KeyboardEvent) => {
      // A dialog or a select has used the key for itself.
      if (event.key !== 'Escape' || event.defaultPrevented) return
      const newest = toastStore.get().findLast(({ leaving }) => !leaving)
      if (!newest) return
      // One press dismisses one notice, whoever shows the others.
      event.preventDefault()
      dismissToast(newest.id)
    }
    window.addEventListener('keydown', onKey)
    return () => window.removeEventListener('keydown', onKey)
  }, [isShown])

  if (!isShown) return null
  return createPortal(
    <div ref={edgeRef} className="talvo-toast-container" aria-live="polite" aria-atomic="false">
      {toasts.toReversed().map((toast) => (
        <ToastItem key={toast.id} toast={toast} />
      ))}
    </div>,
    document.body,
  )
}
