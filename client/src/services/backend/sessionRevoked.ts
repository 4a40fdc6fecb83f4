import { sessionIdFromToken } from '../auth/tokenClaims'
import { sendWindowEvent } from '../windowEvents'

export const SESSION_REVOKED = 'SESSION_REVOKED'

/**
 * The backend says that the session behind this token, or Authorization value, was ended from elsewhere.
 * Whoever holds the current session compares: the answer may belong to an older one.
 */
export function emitSessionRevoked(authorization: string | null | undefined) {
  try {
    sendWindowEvent('talvo-session-revoked', { sessionId: sessionIdFromToken(authorization) })
  } catch {
    // The caller still gets the refusal itself.
  }
}
