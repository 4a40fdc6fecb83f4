import type { CSSProperties, ReactNode } from 'react'
import { useElementVisible } from '../../lib/elementSize'

interface TouchAwareChartProps {
  style?: CSSProperties
  className?: string
  children: ReactNode
}

/** Used around every chart: draws it only when it has a size, and keeps sideways touches from changing the view. */
export function TouchAwareChart({ style, className, children }: TouchAwareChartProps) {
  const { ref, visible } = useElementVisible()
  return (
    <div
      ref={ref}
      className={className}
      style={{ willChange: 'transform, opacity', touchAction: 'pan-y', ...style }}
      data-no-swipe=""
    >
      {visible && children}
    </div>
  )
}
