import { Info } from 'lucide-react'
import { type CSSProperties, type ReactNode, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { bilingual } from '../../lib/bilingual'
import { useTexts } from '../../state/language/useTexts'
import { useFollowAnchor } from '../anchored/useFollowAnchor'
import { textOfNode } from '../textOfNode'
import { placeTooltip, type TooltipPlacement } from './placeTooltip'
import './tooltip.css'
import { useTooltip } from './useTooltip'

const TEXTS = bilingual({ more: { en: 'More information', fr: 'Plus d’information' } })

export interface TooltipProps {
  /** The element that opens the tooltip; an information icon if absent. */
  children?: ReactNode
  text?: string
  /** Shown instead of the text. */
  content?: ReactNode
  delayMs?: number
  placement?: TooltipPlacement
  /** The size of the information icon in pixels. */
  iconSize?: number
  focusable?: boolean
  /** Where the tooltip is used, for the statistics. */
  location?: string
}

/** A short help text for something that is hovered, focused or tapped. Without a text, only the children are shown. */
export function Tooltip({ children, text = '', content, ...props }: TooltipProps) {
  const shownText = text || (typeof content === 'string' ? content : '')
  if (!content && !shownText) return children
  return (
    <OpenableTooltip {...props} text={shownText} content={content ?? shownText}>
      {children}
    </OpenableTooltip>
  )
}

/** Whether the element is in a dialog or another fixed panel, which would cover the tooltip. */
function standsAbovePage(element: Element | null): boolean {
  if (!element) return false
  return getComputedStyle(element).position === 'fixed' || standsAbovePage(element.parentElement)
}

function OpenableTooltip(props: TooltipProps & { text: string }) {
  const {
    children,
    text,
    content,
    delayMs = 200,
    placement = 'auto',
    iconSize = 13,
    focusable = true,
  } = props
  const labels = useTexts(TEXTS)
  const triggerRef = useRef<HTMLSpanElement>(null)
  const tooltipRef = useRef<HTMLDivElement>(null)
  const [place, setPlace] = useState<CSSProperties | null>(null)
  const { id, shown, triggerProps, tooltipProps } = useTooltip({
    text,
    location: props.location ?? 'inline',
    delayMs,
    focusable,
    triggerRef,
    tooltipRef,
  })

  useFollowAnchor(shown !== null, () => {
    const trigger = triggerRef.current?.getBoundingClientRect()
    if (!trigger) return
    const { offsetWidth: width, offsetHeight: height } = tooltipRef.current ?? {
      offsetWidth: 200,
      offsetHeight: 40,
    }
    setPlace({
      ...placeTooltip(trigger, { width, height }, { width: innerWidth, height: innerHeight }, placement),
      zIndex: standsAbovePage(triggerRef.current) ? 'var(--z-dialog)' : undefined,
    })
  })

  return (
    <>
      <span
        {...triggerProps}
        ref={triggerRef}
        className="talvo-tooltip-trigger"
        role={focusable ? 'button' : undefined}
        tabIndex={focusable ? 0 : undefined}
        aria-describedby={shown ? id : undefined}
        // While the tooltip is open, its text is the description, and must not be read twice.
        aria-label={!focusable || textOfNode(children) ? undefined : (!shown && text) || labels.more}
      >
        {children ?? <Info size={iconSize} className="talvo-tooltip-icon" aria-hidden />}
      </span>
      {shown &&
        createPortal(
          <div
            {...tooltipProps}
            ref={tooltipRef}
            id={id}
            role="tooltip"
            className="talvo-tooltip"
            data-ph-mask="words"
            data-tooltip-instant={shown.instant || undefined}
            style={place ?? { visibility: 'hidden' }}
          >
            {content}
          </div>,
          document.body,
        )}
    </>
  )
}
