import { API_BASE } from '../../data/buildSettings'
import { isRecord } from '../../lib/record'
import { currentAccessToken } from '../auth/authClient'
import { markNetworkFailure, markReachable } from '../backend/reachability'
import { emitSessionRevoked, SESSION_REVOKED } from '../backend/sessionRevoked'

const REQUEST_TIMEOUT_MS = 20_000

/** A call for market data that came to nothing. */
export class MarketRequestError extends Error {
  constructor(
    /** Callers look for "timeout" and "Network" in the message. */
    message: string,
    readonly kind: 'answer' | 'timeout' | 'network',
    readonly response?: Response,
    readonly body?: unknown,
  ) {
    super(message)
  }
}

async function send(path: string, token: string | null) {
  const signal = AbortSignal.timeout(REQUEST_TIMEOUT_MS)
  try {
    const headers: HeadersInit = token ? { Authorization: `Bearer ${token}` } : {}
    const response = await fetch(API_BASE + path, { headers, signal })
    markReachable()
    return { response, text: await response.text() }
  } catch (error) {
    // A slow answer says nothing about the connection. Older browsers name the error as if somebody had cancelled.
    if (signal.aborted) {
      throw new MarketRequestError(`timeout of ${REQUEST_TIMEOUT_MS} ms exceeded`, 'timeout')
    }
    // Nor does a page that is being left.
    if (!(error instanceof Error && error.name === 'AbortError')) markNetworkFailure()
    throw new MarketRequestError('Network Error', 'network')
  }
}

/** The parsed answer, or its plain text where it isn't JSON. Any status but a success is a failure. */
export async function marketRequest(path: string): Promise<unknown> {
  const token = await currentAccessToken()
  const { response, text } = await send(path, token)
  let body: unknown = text
  try {
    body = JSON.parse(text)
  } catch {
    // The caller checks the shape anyway.
  }
  if (response.ok) return body
  // This device's session was ended from elsewhere.
  if (isRecord(body) && body.code === SESSION_REVOKED) emitSessionRevoked(token)
  throw new MarketRequestError(`Request failed with status ${response.status}`, 'answer', response, body)
}
