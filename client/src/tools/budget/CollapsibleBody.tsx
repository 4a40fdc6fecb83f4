import type { ReactNode } from 'react'
import './collapsibleBody.css'

/** Grows open and shut. Shut, its content can't be reached. */
export const CollapsibleBody = ({ isOpen, children }: { isOpen: boolean; children: ReactNode }) => (
  <div className="collapsible-body" data-open={isOpen} inert={!isOpen}>
    <div>{children}</div>
  </div>
)
