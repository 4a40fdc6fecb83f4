import { type FocusEvent, type KeyboardEvent, type MouseEvent, type TouchEvent, useState } from 'react'
import type { PlotArea } from './plot'

/** The point under the pointer or the finger, or the one that the arrow keys have reached. */
export function useActivePoint(count: number, { left, right }: PlotArea, indexAt: (x: number) => number) {
  const [active, setActive] = useState<number | null>(null)
  const last = count - 1
  const xIn = (element: Element, clientX: number) => clientX - element.getBoundingClientRect().left
  const clear = () => setActive(null)

  const onKeyDown = (event: KeyboardEvent) => {
    const from = active ?? 0
    const next = { ArrowLeft: from - 1, ArrowRight: from + 1, Home: 0, End: last }[event.key]
    if (next === undefined) return
    event.preventDefault()
    setActive(Math.min(last, Math.max(0, next)))
  }
  return {
    active: active === null ? null : Math.min(active, last),
    handlers: {
      onMouseMove: ({ currentTarget, clientX }: MouseEvent) => {
        const x = xIn(currentTarget, clientX)
        setActive(x < left || x > right ? null : indexAt(x))
      },
      onMouseLeave: clear,
      onTouchMove: ({ currentTarget, touches }: TouchEvent) => {
        if (touches[0]) setActive(indexAt(xIn(currentTarget, touches[0].clientX)))
      },
      onFocus: ({ currentTarget }: FocusEvent) => {
        if (currentTarget.matches(':focus-visible')) setActive(0)
      },
      onBlur: clear,
      onKeyDown,
    },
  }
}
