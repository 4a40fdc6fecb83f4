import type { ComponentProps } from 'react'
import '../../../ui/fields/fields.css'
import { goToNextField } from '../../../ui/numberInput/fieldEvents'

interface DecimalInputProps extends Omit<ComponentProps<'input'>, 'onChange'> {
  value: string
  isInvalid: boolean
  onChange: (text: string) => void
}

/** Keeps what is typed to the letter, so that a text which is no number can be named rather than repaired. */
export const DecimalInput = ({ isInvalid, onChange, ...input }: DecimalInputProps) => (
  <input
    {...input}
    type="text"
    inputMode="decimal"
    autoComplete="off"
    enterKeyHint="next"
    className="tool-input"
    aria-invalid={isInvalid || undefined}
    onChange={(event) => onChange(event.target.value)}
    onKeyDown={(event) => {
      if (event.key === 'Enter') goToNextField(event.currentTarget, event)
    }}
  />
)
