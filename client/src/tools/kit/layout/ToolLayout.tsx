import type { CSSProperties, ReactNode } from 'react'
import { BREAKPOINTS } from '../../../lib/breakpoints'
import { useMedia } from '../../../lib/mediaQuery'
import '../../../ui/surface/surface.css'
import './layout.css'

export type LayoutSize = 'compact' | 'standard' | 'wide'

const BASE_CLASSES = ['surface-flat', 'tool-panel', 'animate-fade-in', 'tool-layout']

export const toolLayoutClassName = (own = '') =>
  [...new Set([...BASE_CLASSES, ...own.split(/\s+/)])].filter(Boolean).join(' ')

export const useTwoColumnLayout = (minWidthPx: number, size: LayoutSize) => {
  const isWide = useMedia(`(min-width: ${minWidthPx}px)`)
  return isWide && size !== 'compact'
}

interface ToolLayoutProps {
  inputs: ReactNode
  results: ReactNode
  size?: LayoutSize
  header?: ReactNode
  footer?: ReactNode
  /** From this width of the window on, in pixels, there are two columns. */
  twoColBreakpoint?: number
  /** The inputs stay in view while the results scroll. */
  stickyInputs?: boolean
  className?: string
  style?: CSSProperties
}

/** The layout of a calculator: the inputs beside or above the results. */
export function ToolLayout(props: ToolLayoutProps) {
  const { inputs, results, size = 'standard', header, footer, className, style } = props
  const { twoColBreakpoint = BREAKPOINTS.medium, stickyInputs = true } = props
  const hasTwoColumns = useTwoColumnLayout(twoColBreakpoint, size)
  return (
    <div className={toolLayoutClassName(className)} data-size={size} style={style}>
      {header && <div className="tool-layout-header">{header}</div>}
      <div className="tool-layout-spread" data-cols={hasTwoColumns ? '2col' : '1col'}>
        <div className="tool-layout-inputs" data-sticky={stickyInputs && hasTwoColumns}>
          {inputs}
        </div>
        <div className="tool-layout-results" data-ph-mask="">
          {results}
        </div>
      </div>
      {footer && <div className="tool-layout-footer">{footer}</div>}
    </div>
  )
}

interface ToolLayoutStickyProps {
  children: ReactNode
  /** The distance from the top of the scrolling area, in pixels. */
  top?: number
  className?: string
}

/** Results that stay in view above what they sum up. */
export const ToolLayoutSticky = ({ children, top = 16, className = '' }: ToolLayoutStickyProps) => (
  <div className={`tool-layout-sticky ${className}`.trimEnd()} style={{ '--sticky-top': `${top}px` }}>
    {children}
  </div>
)
