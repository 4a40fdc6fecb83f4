import { ChevronDown, ChevronRight } from 'lucide-react'
import type { CSSProperties, ReactNode } from 'react'
import { accessibleTextColor } from '../accessibleTextColor'
import { Button } from '../button/Button'
import './toggles.css'

interface TogglePillProps {
  checked: boolean
  onToggle: () => void
  children: ReactNode
  /** A colour. */
  accent?: string
  ariaLabel?: string
  style?: CSSProperties
}

/** A button that is either on or off. */
export function TogglePill(props: TogglePillProps) {
  const { accent = 'var(--accent-blue)' } = props
  return (
    <Button
      size="sm"
      className="toggle-pill touch-target-self"
      aria-pressed={props.checked}
      aria-label={props.ariaLabel}
      style={{ '--accent': accent, '--accent-text': accessibleTextColor(accent), ...props.style }}
      onClick={props.onToggle}
    >
      {props.children}
    </Button>
  )
}

interface DisclosureToggleProps {
  open: boolean
  onToggle: () => void
  children: ReactNode
  ariaLabel?: string
}

/** Shows or hides what is below it. */
export const DisclosureToggle = ({ open, onToggle, children, ariaLabel }: DisclosureToggleProps) => (
  <Button
    size="sm"
    className="disclosure-toggle"
    aria-expanded={open}
    aria-label={ariaLabel}
    onClick={onToggle}
  >
    {open ? <ChevronDown size={14} aria-hidden /> : <ChevronRight size={14} aria-hidden />}
    {children}
  </Button>
)
