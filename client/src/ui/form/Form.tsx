import type { ComponentProps } from 'react'
import { flushSync } from 'react-dom'
import './form.css'
import { sendForm } from './sendForm'

interface FormProps extends Omit<ComponentProps<'form'>, 'onSubmit'> {
  /**
   * Gets the current content of the fields, since a password manager can fill them without an event. A form that has to
   * wait is sent again afterwards: somebody may have corrected it, or left it. One that was left is not sent.
   */
  onSubmit: (values: FormData, sendAgain: () => void) => void
}

const INVALID = ':is(input, select, textarea, button)[aria-invalid="true"]'

/** A form. After an attempt that was refused, the first wrong field gets the focus. */
export const Form = ({ onSubmit, className = '', ...props }: FormProps) => (
  <form
    {...props}
    className={`form ${className}`.trimEnd()}
    // The browser's own messages are switched off: the fields show theirs, in the language of the page.
    noValidate
    onSubmit={(event) => {
      event.preventDefault()
      const form = event.currentTarget
      // Draws the errors at once, so that the first wrong field can be found.
      flushSync(() => onSubmit(new FormData(form), () => sendForm(form)))
      form.querySelector<HTMLElement>(INVALID)?.focus()
    }}
  />
)
