import type { ReactNode } from 'react'
import './scrollBox.css'
import { useScrollFade } from './useScrollFade'

interface ScrollBoxProps {
  children: ReactNode
  className?: string
  /** Names what is inside. */
  label?: string
}

/** Scrolls sideways what is too wide for its place, such as a table in large text, so that the page needn't. */
export function ScrollBox({ children, className = '', label }: ScrollBoxProps) {
  const { ref, isScrollable, hasMore } = useScrollFade()
  return (
    <div
      ref={ref}
      className={`scroll-box ${className}`.trimEnd()}
      data-more={hasMore}
      {...(isScrollable && {
        tabIndex: 0,
        // The same movement of a finger would turn the page's views.
        'data-no-swipe': '',
        ...(label && { role: 'group', 'aria-label': label }),
      })}
    >
      {children}
    </div>
  )
}
