import { Pencil, Trash2 } from 'lucide-react'
import { type MouseEvent, type PointerEvent, type ReactNode, useState } from 'react'
import { useTexts } from '../../state/language/useTexts'
import { useLongPress } from '../../ui/gestures/useLongPress'
import { useSwipe } from '../../ui/gestures/useSwipe'
import { useClickGuard } from '../../ui/overlay/clickGuard'
import './cards.css'
import { TEXTS } from './texts'

export const SWIPE_ACTIONS_WIDTH = 120
const SWIPE_OPEN_THRESHOLD = 50
const NO_SWIPE = 'input, textarea, select, button, a, [contenteditable="true"], [data-no-swipe]'
const CONTROLS = 'button, a, input, textarea, select, [role="menu"], [role="menuitem"]'

interface SwipeableHoldingCardProps {
  isOpen: boolean
  onOpen: () => void
  onClose: () => void
  onEdit: () => void
  onDelete: () => void
  onTap?: () => void
  onHold: () => void
  children: ReactNode
}

/** A card that is pushed aside to show its actions. The same touches can swipe it, hold it or tap it. */
export function SwipeableHoldingCard(props: SwipeableHoldingCardProps) {
  const { isOpen, onOpen, onClose, onEdit, onDelete, onTap, onHold, children } = props
  const text = useTexts(TEXTS)
  const { guard } = useClickGuard()
  const [offset, setOffset] = useState(0)
  const { bind } = useSwipe({
    direction: 'horizontal',
    threshold: SWIPE_OPEN_THRESHOLD,
    lockThreshold: 10,
    exclusive: true,
    ignoreSelector: NO_SWIPE,
    onMove: (dx) =>
      setOffset(
        isOpen
          ? Math.min(SWIPE_ACTIONS_WIDTH, Math.max(0, dx))
          : Math.max(-SWIPE_ACTIONS_WIDTH, Math.min(0, dx)),
      ),
    onEnd: () => setOffset(0),
    onSwipeLeft: isOpen ? undefined : onOpen,
    onSwipeRight: isOpen ? onClose : undefined,
  })
  const press = useLongPress({ onLongPress: onHold })

  const both =
    (name: 'onPointerDown' | 'onPointerMove' | 'onPointerUp' | 'onPointerCancel') =>
    (event: PointerEvent<HTMLElement>) => {
      bind[name](event)
      press.handlers[name](event)
    }
  const tap = guard((event: MouseEvent) => {
    if (isOpen) onClose()
    else if (!(event.target as Element).closest(CONTROLS)) onTap?.()
  })
  return (
    <div className="swipe-card">
      <div className="swipe-card__actions" inert={!isOpen}>
        <button
          type="button"
          onClick={() => {
            onEdit()
            onClose()
          }}
        >
          <Pencil size={16} aria-hidden />
          {text.edit}
        </button>
        <button type="button" data-danger onClick={onDelete}>
          <Trash2 size={16} aria-hidden />
          {text.remove}
        </button>
      </div>
      <div
        ref={bind.ref}
        className="swipe-card__content"
        data-dragging={offset !== 0}
        style={{ transform: `translateX(${(isOpen ? -SWIPE_ACTIONS_WIDTH : 0) + offset}px)` }}
        onPointerDown={both('onPointerDown')}
        onPointerMove={both('onPointerMove')}
        onPointerUp={both('onPointerUp')}
        onPointerCancel={both('onPointerCancel')}
        onContextMenu={(event) => {
          bind.onContextMenu(event)
          press.handlers.onContextMenu(event)
        }}
        onClick={(event) => {
          // Letting go after a long press isn't a tap.
          if (!press.consumeClick()) tap(event)
        }}
      >
        {children}
      </div>
    </div>
  )
}
