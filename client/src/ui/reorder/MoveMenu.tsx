import { ArrowDown, ArrowLeft, ArrowRight, ArrowUp, GripVertical } from 'lucide-react'
import { useRef } from 'react'
import { useIsPastFirstFrame } from '../../lib/afterFirstFrame'
import { useTexts } from '../../state/language/useTexts'
import { ActionMenu, type ActionMenuItem } from '../actionMenu/ActionMenu'
import { announce } from '../announce/announce'
import type { ReorderAxis } from './itemBoxes'
import './reorder.css'
import { TEXTS } from './texts'

interface MoveMenuProps {
  /** The name of the item that is moved. */
  name: string
  place: number
  count: number
  axis: ReorderAxis
  onMove: (to: number) => void
  /**
   * For an item without a grip: the button is in its corner, and visible only while the pointer or the focus is on the
   * item.
   */
  isQuiet?: boolean
  className?: string
}

/**
 * The grip of an item that can be dragged. When it is pressed, its menu moves the item by one place, without dragging.
 */
export function MoveMenu({ name, place, count, axis, onMove, isQuiet, className = '' }: MoveMenuProps) {
  const text = useTexts(TEXTS)
  const button = useRef<HTMLButtonElement>(null)
  const isDue = useIsPastFirstFrame()
  if (count < 2 || !isDue) return null

  const isRow = axis === 'x'
  const item = (to: number, label: string, Icon: typeof ArrowUp): ActionMenuItem => ({
    key: label,
    label,
    icon: <Icon size={15} aria-hidden />,
    onSelect: () => {
      onMove(to)
      announce(text.moved(name, to + 1, count))
      // An element loses the focus when it moves to another place in the page.
      requestAnimationFrame(() => button.current?.focus())
    },
  })
  const back = isRow ? item(place - 1, text.left, ArrowLeft) : item(place - 1, text.up, ArrowUp)
  const on = isRow ? item(place + 1, text.right, ArrowRight) : item(place + 1, text.down, ArrowDown)
  return (
    <ActionMenu
      ref={button}
      className={`move-menu ${isQuiet ? 'move-menu--quiet ' : ''}${className}`.trimEnd()}
      label={text.move(name)}
      align="left"
      icon={<GripVertical size={16} aria-hidden />}
      items={[...(place > 0 ? [back] : []), ...(place < count - 1 ? [on] : [])]}
    />
  )
}
