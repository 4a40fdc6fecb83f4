import './fields.css'
import { TextField, type TextFieldProps } from './TextField'

interface CodeFieldProps extends Omit<TextFieldProps, 'type' | 'end'> {
  digits?: number
}

/** A code from an e-mail or an authenticator app. It may be pasted with spaces in it. */
export const CodeField = ({ digits = 6, onChange, ...props }: CodeFieldProps) => (
  <TextField
    inputMode="numeric"
    autoComplete="one-time-code"
    placeholder={'0'.repeat(digits)}
    {...props}
    className="code-input"
    onChange={(text) => onChange(text.replace(/\D/g, '').slice(0, digits))}
  />
)
