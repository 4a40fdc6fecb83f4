import { useDeferredValue } from 'react'

/**
 * False while a component is first drawn, and true right after that frame. Parts that can't be seen at first are drawn
 * only then, so that the visible ones appear sooner.
 */
export const useIsPastFirstFrame = () => useDeferredValue(true, false)
