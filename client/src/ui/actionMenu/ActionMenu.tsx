import { Ellipsis } from 'lucide-react'
import {
  type CSSProperties,
  type KeyboardEvent,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
} from 'react'
import { PortalDropdown } from '../dropdown/PortalDropdown'
import { usePortalDropdown } from '../dropdown/usePortalDropdown'
import { tabOrder, tryFocus } from '../overlay/focus'
import './actionMenu.css'

export interface ActionMenuItem {
  key: string
  label: string
  icon?: ReactNode
  danger?: boolean
  onSelect: () => void
}

interface ActionMenuProps {
  items: readonly ActionMenuItem[]
  /** Names the button. */
  label: string
  className?: string
  style?: CSSProperties
  /** The button. */
  ref?: Ref<HTMLButtonElement>
}

type Place = 'first' | 'last'

/** A button with what can be done to something. */
export function ActionMenu({ items, label, className = '', style, ref }: ActionMenuProps) {
  const { triggerRef, dropdownRef, isOpen, mounted, closing, open, close, pos } = usePortalDropdown()
  useImperativeHandle(ref, () => triggerRef.current as HTMLButtonElement, [triggerRef])
  const wantedFocus = useRef<Place | null>(null)

  const elements = () => [...(dropdownRef.current?.querySelectorAll<HTMLElement>('[role="menuitem"]') ?? [])]
  const focusAt = (index: number) => {
    const all = elements()
    all[(index + all.length) % all.length]?.focus({ preventScroll: true })
  }
  // The panel is placed after it is first drawn; then its items can take the focus.
  useEffect(() => {
    if (!isOpen || !pos || !wantedFocus.current) return
    focusAt(wantedFocus.current === 'first' ? 0 : -1)
    wantedFocus.current = null
  })

  const openAt = (place: Place) => {
    wantedFocus.current = place
    open()
  }
  const closeToButton = () => {
    close()
    triggerRef.current?.focus()
  }

  const onButtonKey = (event: KeyboardEvent) => {
    if (isOpen) {
      if (event.key !== 'Escape') return
      event.preventDefault()
      closeToButton()
    } else if (['ArrowDown', 'ArrowUp', 'Enter', ' '].includes(event.key)) {
      event.preventDefault()
      openAt(event.key === 'ArrowUp' ? 'last' : 'first')
    }
  }
  const onItemKey = (event: KeyboardEvent, index: number) => {
    const target = { ArrowDown: index + 1, ArrowUp: index - 1, Home: 0, End: -1 }[event.key]
    if (target === undefined && !['Escape', 'Tab'].includes(event.key)) return
    event.preventDefault()
    if (target !== undefined) return focusAt(target)
    closeToButton()
    if (event.key !== 'Tab') return
    const order = tabOrder()
    const place = order.findIndex((control) => control === triggerRef.current)
    tryFocus(order[place + (event.shiftKey ? -1 : 1)])
  }

  return (
    <>
      <button
        ref={triggerRef}
        type="button"
        className={`action-menu ${className}`.trimEnd()}
        style={style}
        aria-label={label}
        aria-haspopup="menu"
        aria-expanded={isOpen}
        onKeyDown={onButtonKey}
        onClick={() => (isOpen ? close() : openAt('first'))}
      >
        <Ellipsis size={18} aria-hidden />
      </button>
      {mounted && (
        <PortalDropdown pos={pos} dropdownRef={dropdownRef} closing={closing} style={{ minWidth: 168 }}>
          <div role="menu" aria-label={label}>
            {items.map((item, index) => (
              <button
                key={item.key}
                type="button"
                role="menuitem"
                tabIndex={-1}
                className="action-menu__item"
                data-danger={item.danger}
                onKeyDown={(event) => onItemKey(event, index)}
                onClick={() => {
                  closeToButton()
                  item.onSelect()
                }}
              >
                {item.icon}
                {item.label}
              </button>
            ))}
          </div>
        </PortalDropdown>
      )}
    </>
  )
}
