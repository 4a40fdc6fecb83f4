import type { ReactNode } from 'react'
import './panes.css'

interface StepLabelProps {
  /** The number as it is shown: "01". */
  num: string
  title: string
  caption?: ReactNode
  action?: ReactNode
}

/** The heading of a numbered step in a form. */
export const StepLabel = ({ num, title, caption, action }: StepLabelProps) => (
  <div className="step-label">
    <span className="step-label__number">{num}</span>
    <div className="step-label__text">
      <h3>{title}</h3>
      {caption && <p>{caption}</p>}
    </div>
    {action && <div className="step-label__action">{action}</div>}
  </div>
)
