import type { Language } from '../../lib/language'
import { errorMessage } from '../../services/backend/errorCatalogue'
import { isDisposableEmail } from '../../state/accountRules/email'
import { evaluatePassword } from '../../state/accountRules/password'
import { usernameErrorMessage } from '../../state/accountRules/username'
import { validateField } from '../../ui/fields/validateField'
import { TEXTS } from './texts'

export interface SignupFields {
  email: string
  username: string
  password: string
  hasAgreed: boolean
}

/** What is wrong with each field; an empty text where nothing is. */
export function signupFieldErrors(fields: SignupFields, language: Language) {
  const text = TEXTS[language]
  const { email, username, password, hasAgreed } = fields
  const address = email.trim()
  const isMisspelt = validateField(address, { type: 'email', min: 1 }) !== undefined
  return {
    email: !address
      ? text.emailMissing
      : isMisspelt
        ? text.emailFormat
        : isDisposableEmail(address)
          ? text.emailDisposable
          : '',
    username: username.trim() ? usernameErrorMessage(username, language) : text.usernameMissing,
    password: !password
      ? text.passwordMissing
      : evaluatePassword(password).allMet
        ? ''
        : errorMessage('WEAK_PASSWORD', language, 'auth_signup'),
    terms: hasAgreed ? '' : text.termsMissing,
  }
}
