import { sendWindowEvent } from '../windowEvents'

/**
 * A suspended person is refused by every endpoint, so any of them may be the first to say so. `code` is that of a
 * refusal.
 */
export function noticeSuspension(code: unknown) {
  if (code === 'ACCOUNT_SUSPENDED') sendWindowEvent('talvo-account-suspended')
}
