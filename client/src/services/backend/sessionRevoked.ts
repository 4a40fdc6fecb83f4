import type { AccountDeletedWire } from '../../data/wire/errors'
import { isRecord } from '../../lib/record'
import { sessionIdFromToken, tokenClaims } from '../auth/tokenClaims'
import { sendWindowEvent } from '../windowEvents'

export const SESSION_REVOKED = 'SESSION_REVOKED'

export const isAccountDeleted = (details: unknown): details is AccountDeletedWire =>
  isRecord(details) && details.account_deleted === true

/**
 * The backend says that the session of this token, or Authorization value, was ended from elsewhere, or with its
 * account. The listener must compare it with who is here: the answer may belong to an older session.
 */
export function emitSessionRevoked(authorization: string | null | undefined, details?: unknown) {
  const userId = isAccountDeleted(details) && tokenClaims(authorization)?.sub
  try {
    if (typeof userId === 'string') sendWindowEvent('talvo-account-deleted', { userId })
    else sendWindowEvent('talvo-session-revoked', { sessionId: sessionIdFromToken(authorization) })
  } catch {
    // The listener failed. The caller must still get the refusal itself.
  }
}
