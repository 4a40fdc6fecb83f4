import { type RefObject, useEffect, useRef } from 'react'
import { isFocusLost } from './focus'

/** A control that makes way for something else, a field or a question: once it is back, it takes the focus again. */
export function useFocusReturn(isAway: boolean, control: RefObject<HTMLElement | null>) {
  const wasAway = useRef(isAway)
  useEffect(() => {
    if (wasAway.current && !isAway && isFocusLost()) control.current?.focus({ preventScroll: true })
    wasAway.current = isAway
  }, [isAway, control])
}
