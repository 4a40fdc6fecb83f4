import { type CSSProperties, type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { useSizeChanges } from '../../lib/elementSize'
import { prefersReducedMotion } from '../../lib/reducedMotion'
import './panes.css'

interface AnimatedTabPanelProps {
  /** The active tab. */
  value: string | number
  children: ReactNode
  durationMs?: number
  className?: string
  style?: CSSProperties
  panelId?: string
  ariaLabelledby?: string
}

/** Animates the change from one content's height to the next one's. */
export function AnimatedTabPanel(props: AnimatedTabPanelProps) {
  const { value, children, durationMs = 220, className = '', style, panelId, ariaLabelledby } = props
  const outer = useRef<HTMLDivElement>(null)
  const inner = useRef<HTMLDivElement>(null)
  const shownValue = useRef(value)
  const lastHeight = useRef(0)
  const [animating, setAnimating] = useState(false)
  // The content may have grown since the last change.
  useSizeChanges(outer, () => {
    lastHeight.current = outer.current?.offsetHeight ?? 0
  })

  useLayoutEffect(() => {
    const box = outer.current
    const content = inner.current
    if (!box || !content) return
    const from = lastHeight.current
    const to = content.offsetHeight
    lastHeight.current = to
    if (shownValue.current === value) return
    shownValue.current = value
    if (prefersReducedMotion() || from === to) return

    box.style.height = `${from}px`
    box.style.transition = `height ${durationMs}ms ease-out`
    setAnimating(true)
    const frame = requestAnimationFrame(() => {
      box.style.height = `${to}px`
    })
    const finish = () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
      box.removeEventListener('transitionend', onEnd)
      box.style.height = ''
      box.style.transition = ''
      setAnimating(false)
    }
    const onEnd = (event: TransitionEvent) => {
      if (event.target === box && event.propertyName === 'height') finish()
    }
    const timer = window.setTimeout(finish, durationMs + 80)
    box.addEventListener('transitionend', onEnd)
    return finish
  }, [value, durationMs])

  const panel = panelId ? { role: 'tabpanel', id: panelId, 'aria-labelledby': ariaLabelledby } : {}
  return (
    <div ref={outer} className={`${animating ? 'tab-panel--animating ' : ''}${className}`} style={style}>
      <div ref={inner} {...panel}>
        {children}
      </div>
    </div>
  )
}
