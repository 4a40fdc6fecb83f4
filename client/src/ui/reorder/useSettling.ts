import { useRef } from 'react'
import type { ReorderAxis } from './itemBoxes'
import './reorder.css'
import { settle, startsOnScreen } from './settle'
import type { ItemElements } from './useItemElements'

/** After a drop, every item moves smoothly from its current position to its new place. */
export function useSettling(elements: ItemElements, axis: ReorderAxis) {
  const finish = useRef(() => {})
  const starts = useRef<Map<string, number> | null>(null)
  return {
    finish: () => finish.current(),
    noteStarts() {
      starts.current = startsOnScreen(elements.current, axis)
    },
    settle() {
      const before = starts.current
      starts.current = null
      if (before) finish.current = settle(elements.current, before, axis)
    },
  }
}
