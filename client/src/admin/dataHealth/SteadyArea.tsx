import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { isFocusLost } from '../../ui/overlay/focus'
import { useFocusReturn } from '../../ui/overlay/useFocusReturn'
import './dataHealth.css'

interface SteadyAreaProps {
  isLoading: boolean
  /** True while a dialog is open that was opened from here. */
  isCovered: boolean
  children: ReactNode
}

/** Keeps its height while its content is loaded again, so that the page stays where the operator had scrolled to. */
export function SteadyArea({ isLoading, isCovered, children }: SteadyAreaProps) {
  const area = useRef<HTMLDivElement>(null)
  const height = useRef(0)
  useFocusReturn(isCovered, area)
  useLayoutEffect(() => {
    const element = area.current
    if (!element) return
    element.style.minHeight = isLoading ? `${height.current}px` : ''
    // The button that was pressed has disappeared with the former content.
    if (!isLoading && height.current > 0 && isFocusLost()) element.focus({ preventScroll: true })
  }, [isLoading])
  useLayoutEffect(() => {
    if (!isLoading && area.current) height.current = area.current.offsetHeight
  })
  return (
    <div ref={area} className="health-area" tabIndex={-1}>
      {children}
    </div>
  )
}
