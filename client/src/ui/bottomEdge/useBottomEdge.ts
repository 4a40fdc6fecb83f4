import { useCallback } from 'react'
import { observeSize } from '../../lib/elementSize'
import './bottomEdge.css'

/** What can be at the window's bottom edge, from below, with the distance to whatever is below it. */
const GAPS_PX = { notice: 0, offline: 16, consent: 16, undo: 20, toast: 20, notification: 20 }

/** For the `ref` of something that is fixed there: the page and everything above it then leave room for it. */
export function useBottomEdge(name: keyof typeof GAPS_PX) {
  return useCallback(
    (element: HTMLElement | null) => {
      if (!element) return
      const { style } = document.documentElement
      const property = `--${name}-space`
      const stop = observeSize(element, () =>
        style.setProperty(property, `${element.offsetHeight + GAPS_PX[name]}px`),
      )
      return () => {
        stop()
        style.removeProperty(property)
      }
    },
    [name],
  )
}
