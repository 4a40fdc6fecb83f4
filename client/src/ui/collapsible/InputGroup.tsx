import { Minus, Plus } from 'lucide-react'
import { type CSSProperties, type ReactNode, useId, useState } from 'react'
import './inputGroup.css'

interface InputGroupProps {
  title: ReactNode
  defaultOpen?: boolean
  children: ReactNode
  badge?: ReactNode
  /** A control on the same line. Using it doesn't open or close the group. */
  aside?: ReactNode
  style?: CSSProperties
}

/** A group of fields that can be closed. */
export function InputGroup({ title, defaultOpen = true, children, badge, aside, style }: InputGroupProps) {
  const [isOpen, setIsOpen] = useState(defaultOpen)
  const id = useId()
  const button = (
    <button
      type="button"
      className="input-group-btn"
      aria-expanded={isOpen}
      aria-controls={id}
      onClick={() => setIsOpen(!isOpen)}
    >
      <span>{title}</span>
      {badge !== undefined && badge !== null && <span className="input-group__badge">{badge}</span>}
      {isOpen ? <Minus size={16} aria-hidden /> : <Plus size={16} aria-hidden />}
    </button>
  )
  return (
    <div className="input-group" style={style}>
      {aside ? (
        <div className="input-group__line">
          {button}
          <div className="input-group__aside">{aside}</div>
        </div>
      ) : (
        button
      )}
      {isOpen && (
        <div id={id} className="input-group__content">
          {children}
        </div>
      )}
    </div>
  )
}
