import type { ReactNode } from 'react'
import './layout.css'

/** In the place of results that can't be told yet. */
export const ToolEmptyState = ({ message }: { message: ReactNode }) => (
  <div className="tool-empty" role="status">
    {message}
  </div>
)
