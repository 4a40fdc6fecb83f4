import type { ComponentProps } from 'react'
import { flushSync } from 'react-dom'
import './form.css'

interface FormProps extends Omit<ComponentProps<'form'>, 'onSubmit'> {
  /** Gets what the fields hold as they stand: a password manager can fill them without a typing event. */
  onSubmit: (values: FormData) => void
}

const INVALID = ':is(input, select, textarea, button)[aria-invalid="true"]'

/** Fields that are sent together. After an attempt that was refused, the first wrong field has the focus. */
export const Form = ({ onSubmit, className = '', ...props }: FormProps) => (
  <form
    {...props}
    className={`form ${className}`.trimEnd()}
    // The fields say themselves what is wrong, in the language of the page.
    noValidate
    onSubmit={(event) => {
      event.preventDefault()
      const form = event.currentTarget
      // Drawn at once, since the fields tell there what is wrong.
      flushSync(() => onSubmit(new FormData(form)))
      form.querySelector<HTMLElement>(INVALID)?.focus()
    }}
  />
)
