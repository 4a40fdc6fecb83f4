import { COMMON_EMAIL_DOMAINS, COMMON_TLDS, DISPOSABLE_EMAIL_DOMAINS } from '../../data/emailDomains'
import { closestMatch } from '../../lib/closestMatch'

/** The parts before and after the last "@"; null when one of them is empty. */
export function splitAddress(address: string) {
  const at = address.lastIndexOf('@')
  const name = address.slice(0, at).trim()
  const domain = address
    .slice(at + 1)
    .trim()
    .toLowerCase()
  return at > 0 && name && domain ? { name, domain } : null
}

/** True for an address at a throwaway mail service. */
export const isDisposableEmail = (address: string) =>
  DISPOSABLE_EMAIL_DOMAINS.has(splitAddress(address)?.domain ?? '')

/** The common domain that is probably meant: "gmail.com" for "gmial.com", also when the ending is one letter off. */
function probableDomain(domain: string): string | null {
  const dot = domain.lastIndexOf('.')
  if (dot <= 0 || dot === domain.length - 1 || COMMON_EMAIL_DOMAINS.includes(domain)) return null
  const common = closestMatch(domain, COMMON_EMAIL_DOMAINS)
  if (common && common.dist <= 2) return common.match
  const ending = domain.slice(dot + 1)
  if (COMMON_TLDS.includes(ending)) return null
  const meant = closestMatch(ending, COMMON_TLDS)
  return meant?.dist === 1 ? `${domain.slice(0, dot)}.${meant.match}` : null
}

/** The address that was probably meant, when its domain looks mistyped. */
export function suggestEmailDomain(address: string): { domain: string; full: string } | null {
  const parts = splitAddress(address)
  const domain = parts && probableDomain(parts.domain)
  return domain ? { domain, full: `${parts.name}@${domain}` } : null
}

/** The text without outer spaces if it could be an address. */
export function emailIfPlausible(text: string): string | undefined {
  const address = text.trim()
  const at = address.indexOf('@')
  return at > 0 && at < address.length - 1 ? address : undefined
}

/** The fields of the sign-in form that are still empty, in their order. A password may consist of spaces only. */
export function missingSigninFields({ identifier, password }: { identifier: string; password: string }) {
  const missing: ('identifier' | 'password')[] = []
  if (!identifier.trim()) missing.push('identifier')
  if (!password) missing.push('password')
  return missing
}

/**
 * What the icon beside the address shows. It is hidden when the profile doesn't say whether the address is confirmed.
 */
export function emailVerificationState(verifiedAt: string | null | undefined, hide: boolean) {
  if (hide || verifiedAt === undefined) return 'hidden'
  return verifiedAt === null ? 'unverified' : 'verified'
}
