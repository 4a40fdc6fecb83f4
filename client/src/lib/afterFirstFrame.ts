import { useDeferredValue } from 'react'

/**
 * False while a component is first drawn, and true right after that frame. What can't be seen in it waits for this, so
 * that the rest is there sooner.
 */
export const useIsPastFirstFrame = () => useDeferredValue(true, false)
