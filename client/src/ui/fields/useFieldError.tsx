import { useId } from 'react'
import { FieldErrorText } from './FieldErrorText'

interface FieldErrorOptions {
  /** Ids of other elements that describe the input. */
  describedBy?: string
  announce?: boolean
  refusal?: boolean
}

/** An error beside its field: the text, and the attributes that connect the input with it. */
export function useFieldError(message: string | undefined, options: FieldErrorOptions = {}) {
  const errorId = `${useId()}-error`
  const invalid = Boolean(message)
  const describedBy = [invalid && errorId, options.describedBy].filter(Boolean).join(' ')
  return {
    invalid,
    errorId,
    /** For a plain input. */
    inputProps: { 'aria-invalid': invalid || undefined, 'aria-describedby': describedBy || undefined },
    /** For a `NumberInput` or `PctInput`. */
    fieldProps: invalid ? { ariaInvalid: true, errorId } : {},
    message: invalid ? (
      <FieldErrorText id={errorId} announce={options.announce} refusal={options.refusal}>
        {message}
      </FieldErrorText>
    ) : null,
  }
}
