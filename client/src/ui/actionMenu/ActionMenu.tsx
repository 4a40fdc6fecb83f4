import { Ellipsis } from 'lucide-react'
import { type CSSProperties, type ReactNode, type Ref, useImperativeHandle } from 'react'
import { PortalDropdown } from '../dropdown/PortalDropdown'
import { usePortalDropdown } from '../dropdown/usePortalDropdown'
import './actionMenu.css'

export interface ActionMenuItem {
  key: string
  label: string
  /** Whether the label has a name in it that the person gave. Recordings of the screen then hide it. */
  isPrivate?: boolean
  icon?: ReactNode
  danger?: boolean
  onSelect: () => void
}

interface ActionMenuProps {
  items: readonly ActionMenuItem[]
  /** The accessible name of the button. */
  label: string
  /** Shown on the button instead of the dots. */
  icon?: ReactNode
  /** The edge of the button with which the menu is aligned. */
  align?: 'left' | 'right'
  className?: string
  style?: CSSProperties
  /** Refers to the button. */
  ref?: Ref<HTMLButtonElement>
}

/** A button that opens a menu with the actions for something. */
export function ActionMenu({ items, label, icon, align, className = '', style, ref }: ActionMenuProps) {
  const menu = usePortalDropdown()
  const { triggerRef, dropdownRef, isOpen, mounted, closing, toggle, close, pos } = menu
  useImperativeHandle(ref, () => triggerRef.current as HTMLButtonElement, [triggerRef])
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
        onKeyDown={menu.onButtonKey}
        onClick={toggle}
      >
        {icon ?? <Ellipsis size={18} aria-hidden />}
      </button>
      {mounted && (
        <PortalDropdown
          pos={pos}
          align={align}
          dropdownRef={dropdownRef}
          closing={closing}
          style={{ minWidth: 168 }}
        >
          <div role="menu" aria-label={label}>
            {items.map((item) => (
              <button
                key={item.key}
                type="button"
                role="menuitem"
                tabIndex={-1}
                className="action-menu__item"
                data-danger={item.danger}
                data-ph-mask={item.isPrivate ? 'words' : undefined}
                onClick={() => {
                  close()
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
