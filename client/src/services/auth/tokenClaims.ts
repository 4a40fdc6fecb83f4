import { isRecord } from '../../lib/record'

/**
 * What a bearer token says about itself. Its signature isn't checked: use it to compare tokens and to know when they
 * expire, never to decide what a person may do.
 */
export function tokenClaims(token: string | null | undefined): Record<string, unknown> | null {
  try {
    const payload = token
      ?.replace(/^Bearer /, '')
      .trim()
      .split('.')[1]
    if (!payload) return null
    const bytes = Uint8Array.from(atob(payload.replace(/-/g, '+').replace(/_/g, '/')), (c) => c.charCodeAt(0))
    const claims: unknown = JSON.parse(new TextDecoder().decode(bytes))
    return isRecord(claims) ? claims : null
  } catch {
    return null
  }
}

/** The backend session that a token, or an Authorization value, belongs to. */
export function sessionIdFromToken(token: string | null | undefined): string | null {
  const id = tokenClaims(token)?.session_id
  return typeof id === 'string' && id ? id : null
}
