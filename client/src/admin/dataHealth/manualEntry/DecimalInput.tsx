import type { ComponentProps } from 'react'
import '../../../ui/fields/fields.css'
import { goToNextField } from '../../../ui/numberInput/fieldEvents'

interface DecimalInputProps extends Omit<ComponentProps<'input'>, 'onChange'> {
  value: string
  isInvalid: boolean
  onChange: (text: string) => void
}

/** Keeps exactly what is typed, so that an error can name a text that isn't a number. */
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
