import { ChevronRight } from 'lucide-react'
import { type ReactNode, useId } from 'react'
import { useTexts } from '../../../state/language/useTexts'
import { SeverityDot } from '../records/SeverityDot'
import { TEXTS } from './texts'
import './triageRow.css'

interface TriageRowProps {
  title: string
  subtitle: string
  severity: string
  isOpen: boolean
  onToggle: () => void
  /** A checkbox that ticks the row. */
  checkbox?: ReactNode
  actions: ReactNode
  /** What is shown when the row is open. */
  children: ReactNode
}

/** A record in one line, with its actions. When it is opened, it shows all details. */
export function TriageRow(props: TriageRowProps) {
  const { title, subtitle, severity, isOpen, onToggle, checkbox, actions, children } = props
  const text = useTexts(TEXTS)
  const id = useId()
  return (
    <li className="triage-row">
      <div className="triage-row__line">
        {checkbox}
        <button
          type="button"
          className="triage-row__main"
          aria-label={isOpen ? text.collapse : text.expand}
          aria-describedby={`${id}-title`}
          aria-expanded={isOpen}
          aria-controls={isOpen ? `${id}-details` : undefined}
          onClick={onToggle}
        >
          <ChevronRight size={16} aria-hidden />
          <span id={`${id}-title`}>
            <span title={title}>{title}</span>
            <small>{subtitle}</small>
          </span>
        </button>
        <SeverityDot severity={severity} />
      </div>
      <div className="triage-row__actions">{actions}</div>
      {isOpen && (
        <div id={`${id}-details`} className="triage-row__details">
          {children}
        </div>
      )}
    </li>
  )
}
