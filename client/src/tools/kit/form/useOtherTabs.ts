import { useEffect, useEffectEvent } from 'react'
import { flushSync } from 'react-dom'

/**
 * Calls `follow` when somebody leaves this tab or comes back to it, and when another tab has stored something: what was
 * typed there last may arrive a moment after the person.
 */
export function useOtherTabs(follow: () => void) {
  const look = useEffectEvent(follow)
  useEffect(() => {
    const onEvent = () => look()
    const events = ['focus', 'blur', 'pageshow', 'storage'] as const
    for (const event of events) window.addEventListener(event, onEvent)
    document.addEventListener('visibilitychange', onEvent)
    return () => {
      for (const event of events) window.removeEventListener(event, onEvent)
      document.removeEventListener('visibilitychange', onEvent)
    }
  }, [])
}

/**
 * A press into a field selects its figure, so that typing replaces it. This also holds if `change` puts another figure
 * there right after the press.
 */
export function keepSelected(change: () => void) {
  const field = document.activeElement
  const isSelected =
    field instanceof HTMLInputElement &&
    field.selectionStart === 0 &&
    field.selectionEnd === field.value.length
  flushSync(change)
  if (isSelected) field.select()
}
