import { type RefObject, useEffect, useEffectEvent } from 'react'
import { usePortalBackHandler } from '../../../state/backStack/backStack'

/** Escape and the phone's Back button cancel a question inside a dialog, and leave the dialog open. */
export function useCardKeys(card: RefObject<HTMLElement | null>, cancel: () => void) {
  usePortalBackHandler(true, cancel)
  const listen = useEffectEvent((event: KeyboardEvent) => {
    const dialog = card.current?.closest('[role="dialog"]')
    const isElsewhere = event.target !== document.body && !dialog?.contains(event.target as Node)
    // A select in the same dialog may have used the key.
    if (event.key !== 'Escape' || event.defaultPrevented || isElsewhere) return
    event.preventDefault()
    cancel()
  })
  useEffect(() => {
    const hear = (event: KeyboardEvent) => listen(event)
    // On the body, so that controls hear the key before, and the dialog, which listens further out, after this.
    document.body.addEventListener('keydown', hear)
    return () => document.body.removeEventListener('keydown', hear)
  }, [])
}
