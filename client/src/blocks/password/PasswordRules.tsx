import { Check, Circle } from 'lucide-react'
import { evaluatePassword, MIN_PASSWORD_LENGTH, type PasswordRule } from '../../state/accountRules/password'
import { useTexts } from '../../state/language/useTexts'
import { PASSWORD_RULE_TEXTS } from '../../texts/accounts/password'
import './password.css'

/** The rules for a new password. Each one is ticked while the person types. */
export function PasswordRules({ password }: { password: string }) {
  const text = useTexts(PASSWORD_RULE_TEXTS)
  const { rules } = evaluatePassword(password)
  const labelOf = (id: PasswordRule) => (id === 'length' ? text.length(MIN_PASSWORD_LENGTH) : text[id])
  const metCount = rules.filter(({ met }) => met).length
  return (
    <>
      <ul className="password-rules" aria-label={text.requirements}>
        {rules.map(({ id, met }) => (
          <li key={id} data-met={met}>
            {met ? <Check size={14} aria-hidden /> : <Circle size={14} aria-hidden />}
            <span>
              {labelOf(id)}
              <span className="sr-only"> — {met ? text.isMet : text.isMissing}</span>
            </span>
          </li>
        ))}
      </ul>
      <p className="sr-only" role="status">
        {text.met(metCount, rules.length)}
      </p>
    </>
  )
}
