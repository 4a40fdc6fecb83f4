import { useEffect } from 'react'
import { createPortal } from 'react-dom'
import { dismissToast, toastStore, useToasts } from '../../state/toasts/toasts'
import { useBottomEdge } from '../bottomEdge/useBottomEdge'
import { ToastItem } from './ToastItem'
import './toast.css'

/** Shows all toasts. Used only once in the application. */
export function ToastContainer() {
  const toasts = useToasts()
  const edgeRef = useBottomEdge('toast')
  const isShown = toasts.length > 0

  useEffect(() => {
    if (!isShown) return
    const onKey = (event: KeyboardEvent) => {
      // A dialog or a select has already handled the key.
      if (event.key !== 'Escape' || event.defaultPrevented) return
      const newest = toastStore.get().findLast(({ leaving }) => !leaving)
      if (!newest) return
      // Other code that handles Escape must not close something else too.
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
