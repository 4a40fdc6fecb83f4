import { API_BASE } from '../../data/buildSettings'
import { markNetworkFailure, markReachable } from '../backend/reachability'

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

async function send(path: string, token: string | null | undefined) {
  try {
    const response = await fetch(API_BASE + path, {
      headers: token ? { Authorization: `Bearer ${token}` } : {},
      signal: AbortSignal.timeout(REQUEST_TIMEOUT_MS),
    })
    markReachable()
    return { response, text: await response.text() }
  } catch (error) {
    // A slow answer says nothing about the connection.
    if (error instanceof Error && error.name === 'TimeoutError') {
      throw new MarketRequestError(`timeout of ${REQUEST_TIMEOUT_MS} ms exceeded`, 'timeout')
    }
    markNetworkFailure()
    throw new MarketRequestError('Network Error', 'network')
  }
}

/** The parsed answer, or its plain text where it isn't JSON. Any status but a success is a failure. */
export async function marketRequest(path: string, token?: string | null): Promise<unknown> {
  const { response, text } = await send(path, token)
  let body: unknown = text
  try {
    body = JSON.parse(text)
  } catch {
    // The caller checks the shape anyway.
  }
  if (response.ok) return body
  throw new MarketRequestError(`Request failed with status ${response.status}`, 'answer', response, body)
}
