import { readFile } from 'node:fs/promises'
import { extname, join, normalize, sep } from 'node:path'
import type { MiddlewareHandler } from 'hono'

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.md': 'text/markdown; charset=utf-8',
  '.xml': 'application/xml; charset=utf-8',
  '.webmanifest': 'application/manifest+json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.woff': 'font/woff',
  '.zip': 'application/zip',
}

/** The same headers that `client/public/_headers` sets on a host. */
const PAGE_HEADERS = {
  'X-Content-Type-Options': 'nosniff',
  'X-Frame-Options': 'DENY',
  'Referrer-Policy': 'strict-origin-when-cross-origin',
  'Permissions-Policy': 'camera=(), microphone=(), geolocation=(), interest-cohort=()',
}

/** The encodings in which the build has compressed files, the smallest first. */
const PACKINGS = [
  ['br', '.br'],
  ['gzip', '.gz'],
] as const

/** Whether a browser accepts an encoding: "gzip;q=0" means that it doesn't. */
const accepts = (header: string, encoding: string) =>
  header.split(',').some((part) => {
    const [name, quality] = part.replace(/\s/g, '').split(';q=')
    return name === encoding && Number(quality ?? 1) > 0
  })

/** The built client: its files, and for every other path the page itself. */
export function servePages(folder: string): MiddlewareHandler {
  const read = (path: string) => readFile(join(folder, path)).catch(() => null)
  const readPacked = async (path: string, acceptedEncodings: string) => {
    for (const [encoding, ending] of PACKINGS) {
      const body = accepts(acceptedEncodings, encoding) && (await read(path + ending))
      if (body) return { body, encoding }
    }
    const body = await read(path)
    return body && { body, encoding: null }
  }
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
    // Looks for a page of its own first (/kit), then takes the application's. A missing file gets an error: if it got
    // the page, an old tab would try to run HTML as a script.
    const encodings = c.req.header('Accept-Encoding') ?? ''
    const found = isPage
      ? path !== sep && (await readPacked(`${path}.html`, encodings))
      : await readPacked(path, encodings)
    const file = found || (isPage ? await readPacked('index.html', encodings) : null)
    if (!file) return c.text('Not found', 404)
    for (const [name, value] of Object.entries(PAGE_HEADERS)) c.header(name, value)
    c.header('Content-Type', isPage ? TYPES['.html'] : (TYPES[type] ?? 'application/octet-stream'))
    c.header(
      'Cache-Control',
      path.startsWith('/assets/')
        ? 'public, max-age=31536000, immutable'
        : 'no-cache, no-store, must-revalidate',
    )
    c.header('Vary', 'Accept-Encoding')
    if (file.encoding) c.header('Content-Encoding', file.encoding)
    return c.body(new Uint8Array(file.body))
  }
}
