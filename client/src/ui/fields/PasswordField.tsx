import { Eye, EyeOff } from 'lucide-react'
import { useState } from 'react'
import { bilingual } from '../../lib/bilingual'
import { useTexts } from '../../state/language/useTexts'
import { preventDefaultHandler } from '../numberInput/fieldEvents'
import './fields.css'
import { TextField, type TextFieldProps } from './TextField'

const TEXTS = bilingual({
  show: { en: 'Show', fr: 'Afficher' },
  hide: { en: 'Hide', fr: 'Masquer' },
})

interface PasswordFieldProps extends Omit<TextFieldProps, 'type' | 'end'> {
  /** Tells password managers whether to fill in a password or to suggest a new one. */
  autoComplete: 'current-password' | 'new-password'
}

/** A password field with a button that shows what was typed. */
export function PasswordField(props: PasswordFieldProps) {
  const text = useTexts(TEXTS)
  const [isShown, setIsShown] = useState(false)
  const label = isShown ? text.hide : text.show
  const Icon = isShown ? EyeOff : Eye
  return (
    <TextField
      autoCapitalize="none"
      autoCorrect="off"
      spellCheck={false}
      {...props}
      type={isShown ? 'text' : 'password'}
      end={
        <button
          type="button"
          className="password-toggle"
          tabIndex={-1}
          aria-label={label}
          title={label}
          disabled={props.disabled}
          onMouseDown={preventDefaultHandler}
          onClick={() => setIsShown(!isShown)}
        >
          <Icon size={18} aria-hidden />
        </button>
      }
    />
  )
}
