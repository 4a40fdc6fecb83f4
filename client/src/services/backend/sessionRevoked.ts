import { sessionIdFromToken } from '../auth/tokenClaims'
import { sendWindowEvent } from '../windowEvents'

export const SESSION_REVOKED = 'SESSION_REVOKED'

/**
 * The backend says that the session of this token, or Authorization value, was ended from elsewhere. The listener must
 * compare it with the current session: the answer may belong to an older one.
 */
export function emitSessionRevoked(authorization: string | null | undefined) {
  try {
    sendWindowEvent('talvo-session-revoked', { sessionId: sessionIdFromToken(authorization) })
  } catch {
    // The listener failed. The caller must still get the refusal itself.
  }
}
