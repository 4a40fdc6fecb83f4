import { type ComponentProps, type ReactNode, useId } from 'react'
import { FieldCell, FieldLine } from './FieldCell'
import './fields.css'
import { useFieldError } from './useFieldError'

export interface TextFieldProps extends Omit<ComponentProps<'input'>, 'value' | 'onChange'> {
  label: ReactNode
  value: string
  onChange: (text: string) => void
  /** Explains the field behind a small sign. */
  tip?: ReactNode
  /** Under the field, until there is an error. */
  hint?: ReactNode
  error?: string
  /** Spoken as soon as it shows; not needed where the field takes the focus then. */
  announceError?: boolean
  /** False for an error that shows while the person still types: the phone then keeps still. */
  refusal?: boolean
  /** Stands in the field, after the text. */
  end?: ReactNode
}

/** A line of text with its label, and with what is wrong with it. */
export function TextField(props: TextFieldProps) {
  const {
    label,
    value,
    onChange,
    tip,
    hint,
    error,
    announceError,
    refusal,
    end,
    className = '',
    ...input
  } = props
  const ownId = useId()
  const id = input.id ?? ownId
  const hintId = `${id}-hint`
  const describedBy = [input['aria-describedby'], hint && !error && hintId].filter(Boolean).join(' ')
  const { inputProps, message } = useFieldError(error, { describedBy, announce: announceError, refusal })
  const control = (
    <input
      type="text"
      {...input}
      {...inputProps}
      id={id}
      className={end ? 'number-input-inner' : `tool-input ${className}`.trimEnd()}
      value={value}
      onChange={(event) => onChange(event.target.value)}
    />
  )
  return (
    <FieldCell
      label={label}
      tip={tip}
      htmlFor={id}
      hint={message ?? (hint && <FieldLine id={hintId}>{hint}</FieldLine>)}
    >
      {end ? (
        <div className={`tool-input number-input-clearable ${className}`.trimEnd()}>
          {control}
          {end}
        </div>
      ) : (
        control
      )}
    </FieldCell>
  )
}
