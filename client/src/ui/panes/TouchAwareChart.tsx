import type { CSSProperties, ReactNode } from 'react'
import { useElementVisible } from '../../lib/elementSize'

interface TouchAwareChartProps {
  style?: CSSProperties
  className?: string
  children: ReactNode
}

/** Around every chart: drawn only where it has a size, and touched sideways without the page's views moving. */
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
