import { readFile } from 'node:fs/promises'
import { extname, join, normalize, sep } from 'node:path'
import type { MiddlewareHandler } from 'hono'

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.xml': 'application/xml; charset=utf-8',
  '.webmanifest': 'application/manifest+json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.woff': 'font/woff',
  '.zip': 'application/zip',
}

/** What `client/public/_headers` asks of any host. */
const PAGE_HEADERS = {
  'X-Frame-Options': 'DENY',
  'Referrer-Policy': 'strict-origin-when-cross-origin',
  'Permissions-Policy': 'camera=(), microphone=(), geolocation=(), interest-cohort=()',
}

/** The built client: its files, and for every other path the page itself. */
export function servePages(folder: string): MiddlewareHandler {
  const read = (path: string) => readFile(join(folder, path)).catch(() => null)
  return async (c) => {
    if (c.req.method !== 'GET' && c.req.method !== 'HEAD') return c.text('Not allowed', 405)
    let path: string
    try {
      path = normalize(decodeURIComponent(new URL(c.req.url).pathname))
    } catch {
      return c.text('Not found', 404)
    }
    if (path.includes(`${sep}.`)) return c.text('Not found', 404)
    const type = extname(path)
    const isPage = type === ''
    // A page's own file first (/kit), then the application. A file that is missing is missing: answered with
    // the page, an old tab would run HTML as a script.
    const found = isPage ? path !== sep && (await read(`${path}.html`)) : await read(path)
    const body = found || (isPage ? await read('index.html') : null)
    if (!body) return c.text('Not found', 404)
    for (const [name, value] of Object.entries(PAGE_HEADERS)) c.header(name, value)
    c.header('Content-Type', isPage ? TYPES['.html'] : (TYPES[type] ?? 'application/octet-stream'))
    c.header(
      'Cache-Control',
      path.startsWith('/assets/')
        ? 'public, max-age=31536000, immutable'
        : 'no-cache, no-store, must-revalidate',
    )
    return c.body(new Uint8Array(body))
  }
}
