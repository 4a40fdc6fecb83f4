import type { Context } from 'hono'
import { isLanguage, type Language } from '../client/src/lib/language'

const LOOPBACK = new Set(['localhost', '127.0.0.1', '[::1]'])

/** The address that links in e-mails lead to. It is always this machine, whatever host a request names. */
export function siteOf(c: Context): string {
  const { protocol, hostname, port } = new URL(c.req.url)
  const host = LOOPBACK.has(hostname) ? hostname : '127.0.0.1'
  return `${protocol}//${host}${port && `:${port}`}`
}

/** The chosen language, or else the browser's. */
export function languageOf(c: Context, chosen?: unknown): Language {
  if (isLanguage(chosen)) return chosen
  return /^fr\b/i.test(c.req.header('Accept-Language') ?? '') ? 'fr' : 'en'
}
