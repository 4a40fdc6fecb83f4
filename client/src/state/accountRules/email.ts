import { COMMON_EMAIL_DOMAINS, COMMON_TLDS, DISPOSABLE_EMAIL_DOMAINS } from '../../data/emailDomains'
import { closestMatch } from '../../lib/closestMatch'

/** What comes before and after the last "@"; null when there is nothing on one side. */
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

/** "gmial.com" is hardly meant; neither is an ending that is one letter off. */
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

/** The text without the spaces around it when it could be an address. */
export function emailIfPlausible(text: string): string | undefined {
  const address = text.trim()
  const at = address.indexOf('@')
  return at > 0 && at < address.length - 1 ? address : undefined
}

/** What the sign-in form still needs, in the order of its fields. A password may be made of spaces. */
export function missingSigninFields({ identifier, password }: { identifier: string; password: string }) {
  const missing: ('identifier' | 'password')[] = []
  if (!identifier.trim()) missing.push('identifier')
  if (!password) missing.push('password')
  return missing
}

/** For the mark beside the address; hidden where the profile doesn't say. */
export function emailVerificationState(verifiedAt: string | null | undefined, hide: boolean) {
  if (hide || verifiedAt === undefined) return 'hidden'
  return verifiedAt === null ? 'unverified' : 'verified'
}
