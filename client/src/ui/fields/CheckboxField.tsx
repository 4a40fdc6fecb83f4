import type { ComponentProps, ReactNode } from 'react'
import './checkbox.css'
import { useFieldError } from './useFieldError'

interface CheckboxFieldProps extends Omit<ComponentProps<'input'>, 'type' | 'checked' | 'onChange'> {
  checked: boolean
  onChange: (checked: boolean) => void
  error?: string
  /** The text to agree to. It can contain links. */
  children: ReactNode
}

export function CheckboxField({ checked, onChange, error, children, ...input }: CheckboxFieldProps) {
  const { inputProps, message } = useFieldError(error, { describedBy: input['aria-describedby'] })
  return (
    <div>
      <label className="checkbox-field">
        <input
          {...input}
          {...inputProps}
          type="checkbox"
          checked={checked}
          onChange={(event) => onChange(event.target.checked)}
        />
        <span>{children}</span>
      </label>
      {message}
    </div>
  )
}
