import { Minus, Plus } from 'lucide-react'
import { type CSSProperties, type ReactNode, useId, useState } from 'react'
import './inputGroup.css'

interface InputGroupProps {
  title: ReactNode
  defaultOpen?: boolean
  children: ReactNode
  badge?: ReactNode
  style?: CSSProperties
}

/** Fields that belong together, and can be folded away. */
export function InputGroup({ title, defaultOpen = true, children, badge, style }: InputGroupProps) {
  const [isOpen, setIsOpen] = useState(defaultOpen)
  const id = useId()
  return (
    <div className="input-group" style={style}>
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
      {isOpen && (
        <div id={id} className="input-group__content">
          {children}
        </div>
      )}
    </div>
  )
}
