import { CircleAlert } from 'lucide-react'
import type { ReactNode } from 'react'
import './form.css'

/**
 * What is wrong with a form as a whole, spoken at once. Render it without words too: a screen reader tells only of
 * changes in what it knows already.
 */
export const FormError = ({ id, children }: { id?: string; children?: ReactNode }) => (
  <div id={id} role="alert" className="form-error">
    {children && (
      <>
        <CircleAlert size={16} aria-hidden />
        <div>{children}</div>
      </>
    )}
  </div>
)
