import { CircleAlert } from 'lucide-react'
import { type ReactNode, useEffect, useEffectEvent } from 'react'
import { bilingual } from '../../lib/bilingual'
import { haptic } from '../../services/hosts/haptics'
import { useTexts } from '../../state/language/useTexts'
import './fields.css'

const TEXTS = bilingual({ error: { en: 'Error: ', fr: 'Erreur\u00a0: ' } })

interface FieldErrorTextProps {
  id: string
  /** Makes screen readers read the error as soon as it is shown. */
  announce?: boolean
  /** Makes the phone vibrate, as a sign that something was refused. */
  refusal?: boolean
  children: ReactNode
}

export function FieldErrorText({ id, announce = false, refusal = true, children }: FieldErrorTextProps) {
  const text = useTexts(TEXTS)
  const refuse = useEffectEvent(() => {
    if (refusal) haptic('reject')
  })
  useEffect(() => refuse(), [])
  return (
    <p id={id} className="field-error" role={announce ? 'alert' : undefined}>
      <CircleAlert size={14} aria-hidden />
      <span>
        <span className="sr-only">{text.error}</span>
        {children}
      </span>
    </p>
  )
}
