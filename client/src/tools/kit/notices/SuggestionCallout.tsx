import { Lightbulb, X } from 'lucide-react'
import { type FocusEvent, type PointerEvent, type ReactNode, useEffect, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import type { AnyToolKey } from '../../../data/toolKeys'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useFollowAnchor } from '../../../ui/anchored/useFollowAnchor'
import { Button } from '../../../ui/button/Button'
import { passFocusOn } from '../../../ui/overlay/focus'
import { plainTextOf } from '../../../ui/plainText'
import { HAS_HOVER } from '../../../ui/tooltip/device'
import '../layout/layout.css'
import { toolImportLabel } from '../suggest'
import { OFFER_TEXTS } from './offerTexts'
import './notices.css'

const SUGGESTION_RECOLLAPSE_MS = 1500
const TOOLTIP_MAX_WIDTH = 420
const EDGE_PX = 8

interface SuggestionCalloutProps {
  /** What is suggested. Without it, the text is made from the calculator's name. */
  label?: ReactNode
  tool?: AnyToolKey
  value?: ReactNode
  actionLabel: ReactNode
  onAction: () => void
  actionAriaLabel?: string
  /** When it shrinks to a pill; 0 never. */
  collapseMs?: number
  /** The short text of the pill. */
  pillLabel?: ReactNode
  icon?: ReactNode
  className?: string
  /** True once the value was accepted: the suggestion disappears, but its room is kept. */
  isTaken?: boolean
}

/** Suggests a value that is known from elsewhere. It shrinks to a pill if nobody uses it. */
export function SuggestionCallout(props: SuggestionCalloutProps) {
  const {
    tool,
    value,
    actionLabel,
    onAction,
    actionAriaLabel,
    collapseMs = 5000,
    pillLabel,
    icon,
    className = '',
  } = props
  const { language } = useLanguage()
  const text = OFFER_TEXTS[language]
  const label = props.label ?? (tool ? toolImportLabel(tool, language === 'fr') : '')
  const rootRef = useRef<HTMLDivElement>(null)
  const [isPill, setIsPill] = useState(false)
  const [isDismissed, setIsDismissed] = useState(false)
  const [place, setPlace] = useState<{ left: number; top: number } | null>(null)
  const hasCollapsed = useRef(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  const collapseIn = (delayMs: number) => {
    timer.current = setTimeout(() => {
      hasCollapsed.current = true
      setIsPill(true)
    }, delayMs)
  }
  useEffect(() => {
    if (collapseMs > 0) collapseIn(collapseMs)
    return () => clearTimeout(timer.current)
  }, [collapseMs])

  const findPlace = () => {
    const box = rootRef.current?.getBoundingClientRect()
    if (!box) return
    const width = Math.min(TOOLTIP_MAX_WIDTH, window.innerWidth - 2 * EDGE_PX)
    const left = Math.max(EDGE_PX, Math.min(box.left, window.innerWidth - EDGE_PX - width))
    setPlace({ left, top: Math.max(EDGE_PX, box.top - EDGE_PX) })
  }
  useFollowAnchor(place !== null, findPlace)

  const isGone = isDismissed || props.isTaken === true
  const enter = (canGrow: boolean) => {
    clearTimeout(timer.current)
    if (canGrow) setIsPill(false)
    findPlace()
  }
  const leave = () => {
    setPlace(null)
    clearTimeout(timer.current)
    if (hasCollapsed.current) collapseIn(SUGGESTION_RECOLLAPSE_MS)
  }
  const words = [plainTextOf(label), plainTextOf(value)].filter(Boolean).join(' — ')
  return (
    <div
      ref={rootRef}
      className={`suggestion ${className}`.trimEnd()}
      data-pill={isPill}
      data-gone={isGone}
      // So the focus is known to be lost before the browser takes it away, and passes on.
      inert={isGone}
      title={words || undefined}
      // Growing moves the buttons. So it doesn't grow when the pointer is already on a button, or during a press.
      {...(HAS_HOVER && {
        onPointerEnter: ({ target }: PointerEvent) => enter(!(target as Element).closest('button')),
        onPointerLeave: leave,
      })}
      onFocus={({ target }) => enter(target.matches(':focus-visible'))}
      onBlur={(event: FocusEvent) => {
        if (!event.currentTarget.contains(event.relatedTarget)) leave()
      }}
    >
      {icon ?? <Lightbulb size={14} aria-hidden />}
      <span className="suggestion__label" data-ph-mask="words">
        {label}
      </span>
      {isPill && pillLabel && (
        // Screen readers still read the whole label.
        <span className="suggestion__pill" aria-hidden data-ph-mask="words">
          {pillLabel}
        </span>
      )}
      {value !== undefined && value !== null && <strong>{value}</strong>}
      <Button
        size="sm"
        variant="secondary"
        aria-label={actionAriaLabel}
        onClick={(event) => {
          event.stopPropagation()
          passFocusOn()
          onAction()
        }}
      >
        {actionLabel}
      </Button>
      <button
        type="button"
        className="offer-dismiss"
        aria-label={text.dismissOffer}
        title={text.dismiss}
        onClick={(event) => {
          event.stopPropagation()
          passFocusOn()
          setIsDismissed(true)
        }}
      >
        <X size={10} aria-hidden />
      </button>
      {place &&
        !isGone &&
        words &&
        createPortal(
          <div className="suggestion-tooltip" role="tooltip" style={place} data-ph-mask="words">
            {words}
          </div>,
          document.body,
        )}
    </div>
  )
}
