import { ChevronDown } from 'lucide-react'
import { type FocusEvent, type PointerEvent, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useLocation } from 'react-router'
import { onWindowEvent, sendWindowEvent } from '../../services/windowEvents'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useOutsidePress } from '../../ui/anchored/useOutsidePress'
import { NavItem } from './NavItem'
import './navDropdown.css'
import { currentMark, isGroupActive, type PublicNavGroup } from './publicNav'
import { SlotLabel } from './SlotLabel'

/** Between the button and its panel, the pointer may leave both for a moment. */
const DROPDOWN_CLOSE_DELAY_MS = 150

function useDropdown(panelId: string) {
  const [isOpen, setIsOpen] = useState(false)
  const box = useRef<HTMLDivElement>(null)
  const trigger = useRef<HTMLButtonElement>(null)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  const change = (next: boolean) => {
    clearTimeout(timer.current)
    if (next) sendWindowEvent('talvo:ph-dropdown-open', { panelId })
    setIsOpen(next)
  }
  const close = () => change(false)
  const closeSoon = () => {
    clearTimeout(timer.current)
    timer.current = setTimeout(close, DROPDOWN_CLOSE_DELAY_MS)
  }

  useEffect(() => () => clearTimeout(timer.current), [])
  const otherOpened = useEffectEvent((other: string) => {
    if (other !== panelId) close()
  })
  useEffect(() => onWindowEvent('talvo:ph-dropdown-open', (opened) => otherOpened(opened.panelId)), [])

  useOutsidePress(isOpen, [box], close)
  const onKey = useEffectEvent((event: KeyboardEvent) => {
    if (event.key !== 'Escape' || event.defaultPrevented) return
    event.preventDefault()
    close()
    trigger.current?.focus()
  })
  useEffect(() => {
    if (!isOpen) return
    const listen = (event: KeyboardEvent) => onKey(event)
    document.addEventListener('keydown', listen)
    return () => document.removeEventListener('keydown', listen)
  }, [isOpen])

  return {
    isOpen,
    close,
    toggle: () => change(!isOpen),
    trigger,
    boxProps: {
      ref: box,
      // Only for the mouse: a tap also sends this event, and its click would then close the menu again.
      onPointerEnter: ({ pointerType }: PointerEvent) => {
        if (pointerType === 'mouse') change(true)
      },
      onPointerLeave: ({ pointerType }: PointerEvent) => {
        if (pointerType === 'mouse') closeSoon()
      },
      // The Tab key has moved the focus to the page, which the panel would cover.
      onBlur: ({ relatedTarget }: FocusEvent) => {
        if (relatedTarget && !box.current?.contains(relatedTarget)) close()
      },
    },
  }
}

/** One group of links, opened by its name in the header. Only one group is open at a time. */
export function NavDropdown({ group }: { group: PublicNavGroup }) {
  const { language } = useLanguage()
  const { pathname } = useLocation()
  const panelId = `ph-${group.id}-panel`
  const { isOpen, close, toggle, trigger, boxProps } = useDropdown(panelId)
  return (
    <div className="nav-dropdown" {...boxProps}>
      <button
        ref={trigger}
        type="button"
        className="nav-dropdown__trigger"
        aria-expanded={isOpen}
        aria-controls={panelId}
        aria-haspopup="true"
        {...currentMark(isGroupActive(group, pathname))}
        onClick={toggle}
      >
        <SlotLabel label={group.label} />
        <ChevronDown size={14} aria-hidden />
      </button>
      {isOpen && (
        <div className="nav-dropdown__panel" id={panelId} role="group" aria-label={group.label[language]}>
          {group.items.map((item) => (
            <NavItem key={item.id} item={item} onFollow={close} />
          ))}
        </div>
      )}
    </div>
  )
}
