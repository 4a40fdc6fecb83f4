import { DISPOSABLE_EMAIL_DOMAINS } from '../../data/emailDomains'

/** True for an address at a throwaway mail service. */
export function isDisposableEmail(address: string): boolean {
  const at = address.lastIndexOf('@')
  if (at <= 0 || at === address.length - 1) return false
  return DISPOSABLE_EMAIL_DOMAINS.has(
    address
      .slice(at + 1)
      .trim()
      .toLowerCase(),
  )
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
