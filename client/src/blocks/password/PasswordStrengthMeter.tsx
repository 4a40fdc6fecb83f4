import { passwordMeterColor, passwordStrength } from '../../state/accountRules/password'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { PASSWORD_RULE_TEXTS, PASSWORD_STRENGTH_LABELS } from '../../texts/accounts/password'
import { accessibleTextColor } from '../../ui/accessibleTextColor'
import './password.css'

const LEVELS = [1, 2, 3, 4] as const

/** Shows how hard a new password is to guess, while the person types. */
export function PasswordStrengthMeter({ password }: { password: string }) {
  const text = useTexts(PASSWORD_RULE_TEXTS)
  const { language } = useLanguage()
  const strength = passwordStrength(password)
  const color = strength === 0 ? undefined : passwordMeterColor(strength)
  return (
    <div className="password-meter">
      <div className="password-meter__bar" aria-hidden>
        {LEVELS.map((level) => (
          <span key={level} style={{ background: level <= strength ? color : undefined }} />
        ))}
      </div>
      <p role="status" style={color ? { color: accessibleTextColor(color) } : undefined}>
        {/* Without a password, the line keeps its room. */}
        {strength === 0 ? '\u00a0' : text.strength + PASSWORD_STRENGTH_LABELS[language][strength]}
      </p>
    </div>
  )
}
