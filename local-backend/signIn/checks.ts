import { evaluatePassword } from '../../client/src/state/accountRules/password'
import type { Caller } from '../people'
import { Refusal } from '../refusal'

const ADDRESS = /^[^\s@<>()"]+@[^\s@<>()"]+\.[^\s@<>()"]{2,}$/
const MAX_ADDRESS_LENGTH = 254

export const isAddress = (text: unknown): text is string =>
  typeof text === 'string' && text.length <= MAX_ADDRESS_LENGTH && ADDRESS.test(text.trim())

export function readAddress(given: unknown): string {
  if (isAddress(given)) return given
  throw new Refusal(400, 'email_address_invalid', 'This is no e-mail address.')
}

export function readNewPassword(given: unknown): string {
  if (typeof given === 'string' && evaluatePassword(given).allMet) return given
  throw new Refusal(
    422,
    'weak_password',
    'Password should contain at least 8 characters, a lowercase and an uppercase letter, and a number.',
    { details: { weak_password: { reasons: ['length', 'characters'] } } },
  )
}

/** Anyone who changes how they sign in must be signed in completely, with their second factor. */
export function requireWhole({ isHalfWay }: Caller) {
  if (isHalfWay) throw new Refusal(403, 'insufficient_aal', 'The second factor is still to come.')
}
