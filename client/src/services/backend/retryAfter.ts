/** The longest wait that a server may ask for: a day. */
export const RETRY_AFTER_MAX_MS = 24 * 60 * 60 * 1000

/** The wait that a Retry-After header asks for: whole seconds, or a date. */
export function retryAfterFromHeaders(headers: Headers): number | undefined {
  const text = headers.get('Retry-After')?.trim()
  if (!text) return undefined
  if (/^\d+$/.test(text)) return Math.min(RETRY_AFTER_MAX_MS, Number(text) * 1000)
  // `Date.parse` would read "1.5", "-3" and "retry 60" as dates.
  if (!/[a-z]/i.test(text) || !text.includes(':')) return undefined
  const waitMs = Date.parse(text) - Date.now()
  return Number.isNaN(waitMs) ? undefined : Math.min(RETRY_AFTER_MAX_MS, Math.max(0, waitMs))
}

export const retryAfterFromResponse = (response: Response) => retryAfterFromHeaders(response.headers)
