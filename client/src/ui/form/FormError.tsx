import { CircleAlert } from 'lucide-react'
import type { ReactNode } from 'react'
import './form.css'

/**
 * An error of a whole form, which screen readers read at once. Render it even without a text: screen readers only
 * report changes of elements that they already know.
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
