import { type RefObject, useEffect, useRef } from 'react'
import { isFocusLost } from './focus'

/**
 * For a control that is replaced by something else for a while, such as a field or a question. When it is back, it gets
 * the focus again.
 */
export function useFocusReturn(isAway: boolean, control: RefObject<HTMLElement | null>) {
  const wasAway = useRef(isAway)
  useEffect(() => {
    if (wasAway.current && !isAway && isFocusLost()) control.current?.focus({ preventScroll: true })
    wasAway.current = isAway
  }, [isAway, control])
}
