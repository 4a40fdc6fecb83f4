import { type ReactNode, useState, useSyncExternalStore } from 'react'

const EVENTS = ['focusin', 'focusout']

function onFocusMove(listener: () => void) {
  for (const event of EVENTS) document.addEventListener(event, listener)
  return () => {
    for (const event of EVENTS) document.removeEventListener(event, listener)
  }
}

const fieldInFocus = () =>
  document.activeElement instanceof HTMLInputElement ? document.activeElement : null

interface SteadyPlaceProps {
  isFilled: boolean
  children: ReactNode
}

/**
 * For content that comes and goes with what is typed above it. Its room appears or disappears only when the person has
 * left the field, so that nothing below moves while they type.
 */
export function SteadyPlace({ isFilled, children }: SteadyPlaceProps) {
  const field = useSyncExternalStore(onFocusMove, fieldInFocus)
  const [place, setPlace] = useState({ isFilled, field })
  if (place.field !== field || (field === null && place.isFilled !== isFilled)) setPlace({ isFilled, field })
  return place.isFilled && <div style={{ visibility: isFilled ? undefined : 'hidden' }}>{children}</div>
}
