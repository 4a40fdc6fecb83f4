import type { ReactNode } from 'react'
import './collapsibleBody.css'

/** Opens and closes with an animation. While it is closed, nothing in it can be reached. */
export const CollapsibleBody = ({ isOpen, children }: { isOpen: boolean; children: ReactNode }) => (
  <div className="collapsible-body" data-open={isOpen} inert={!isOpen}>
    <div>{children}</div>
  </div>
)
