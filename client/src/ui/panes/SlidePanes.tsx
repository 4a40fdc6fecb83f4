import {
  type ComponentProps,
  type ReactNode,
  type RefObject,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { isDocumentVisible, prefersReducedMotion, usePrefersReducedMotion } from '../../lib/reducedMotion'
import './panes.css'

export const SLIDE_PANE_EXIT_MS = 140

type Direction = 1 | -1

interface PaneProps {
  state: 'current' | 'exiting'
  dir: Direction
  animate: boolean
  className: string
  offsetPx: number
  extraProps?: ComponentProps<'div'>
  children: ReactNode
}

/**
 * Keeps focus and screen readers out of a pane that slides out. For this, the browser must calculate all styles in it
 * again, so the new pane is painted first. Only if the old pane still has the focus, that is removed at once.
 */
function useClosedPane(ref: RefObject<HTMLDivElement | null>, isExiting: boolean) {
  useLayoutEffect(() => {
    const pane = ref.current
    if (!isExiting || !pane) return
    const close = () => pane.setAttribute('inert', '')
    if (pane.contains(document.activeElement)) return close()
    let timer: ReturnType<typeof setTimeout> | undefined
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(close)
    })
    return () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
    }
  }, [ref, isExiting])
}

function SlidePane({ state, dir, animate, className, offsetPx, extraProps, children }: PaneProps) {
  const [settled, setSettled] = useState(() => !animate || !isDocumentVisible())
  useEffect(() => {
    if (settled) return
    const frame = requestAnimationFrame(() => setSettled(true))
    return () => cancelAnimationFrame(frame)
  }, [settled])

  const isExiting = state === 'exiting'
  const ref = useRef<HTMLDivElement>(null)
  useClosedPane(ref, isExiting)
  const look = isExiting
    ? `slide-pane--exiting slide-pane--out-${dir > 0 ? 'left' : 'right'}`
    : settled
      ? 'slide-pane--rest'
      : `slide-pane--from-${dir > 0 ? 'right' : 'left'}`
  const offset = isExiting ? { '--slide-from': `${offsetPx}px` } : { transform: `translateX(${offsetPx}px)` }
  return (
    <div
      {...(isExiting ? {} : extraProps)}
      ref={ref}
      className={`slide-pane ${look} ${className}`.trimEnd()}
      style={offsetPx === 0 ? undefined : offset}
    >
      {children}
    </div>
  )
}

interface SlidePanesProps extends Omit<ComponentProps<'div'>, 'children'> {
  /** The pane to show. When it changes, the panes slide. */
  index: number
  children: ReactNode
  paneClassName?: string
  /** Whether the panes fill a container with a fixed height. */
  fill?: boolean
  /** The distance of a swipe that is in progress. */
  offsetPx?: number
  dragging?: boolean
  /** For the current pane only. */
  paneProps?: ComponentProps<'div'>
}

interface Exiting {
  key: number
  node: ReactNode
  dir: Direction
  from: number
}

/** Shows one pane at a time: the old one slides out to one side, the new one comes in from the other. */
export function SlidePanes(props: SlidePanesProps) {
  const {
    index,
    children,
    className,
    paneClassName = '',
    fill,
    offsetPx = 0,
    dragging,
    paneProps,
    ...rest
  } = props
  const [current, setCurrent] = useState({ index, seq: 0, dir: 1 as Direction })
  const [exiting, setExiting] = useState<Exiting | null>(null)
  const lastRendered = useRef({ node: children, offset: offsetPx })
  const isStill = usePrefersReducedMotion()

  if (index !== current.index) {
    const dir = index > current.index ? 1 : -1
    setCurrent({ index, seq: current.seq + 1, dir })
    // The pane that slides out is the one that was last drawn. It keeps its key, and so its element, so that it starts
    // from its current position.
    // oxlint-disable react/refs
    const { node, offset: from } = lastRendered.current
    setExiting(prefersReducedMotion() ? null : { key: current.seq, node, dir, from })
    // oxlint-enable react/refs
  }
  useLayoutEffect(() => {
    lastRendered.current = { node: children, offset: offsetPx }
  })
  useEffect(() => {
    if (!exiting) return
    const timer = setTimeout(() => setExiting(null), SLIDE_PANE_EXIT_MS)
    return () => clearTimeout(timer)
  }, [exiting])

  const classes = [
    'slide-panes',
    fill && 'slide-panes--fill',
    exiting && 'slide-panes--busy',
    dragging && 'slide-panes--dragging',
    className,
  ]
  const panes = [
    ...(exiting
      ? [
          {
            key: exiting.key,
            state: 'exiting' as const,
            dir: exiting.dir,
            offsetPx: exiting.from,
            children: exiting.node,
          },
        ]
      : []),
    { key: current.seq, state: 'current' as const, dir: current.dir, offsetPx, children },
  ]
  return (
    <div {...rest} className={classes.filter(Boolean).join(' ')}>
      {panes.map(({ key, ...pane }) => (
        <SlidePane
          key={key}
          {...pane}
          animate={current.seq > 0 && !isStill}
          className={paneClassName}
          extraProps={paneProps}
        />
      ))}
    </div>
  )
}
