import type { ReactNode } from 'react'
import './layout.css'

/** Shown in place of results that can't be worked out yet. */
export const ToolEmptyState = ({ message }: { message: ReactNode }) => (
  <div className="tool-empty" role="status">
    {message}
  </div>
)
