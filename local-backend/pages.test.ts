/*
 * Serves a temporary folder through `servePages` and checks which stored form of a script each
 * Accept-Encoding header gets, and with which headers.
 */
import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { Hono } from 'hono'
import { expect, test } from 'vitest'
import { servePages } from './pages'
import { temporaryFolder } from './testBackend'

test('a browser gets the smallest packing that it takes', async () => {
  const folder = temporaryFolder()
  // Each file contains its own ending, so the body shows which one was served.
  for (const ending of ['', '.br', '.gz']) writeFileSync(join(folder, `sw.js${ending}`), `js${ending}`)
  const app = new Hono().use(servePages(folder))
  for (const [accepted, encoding, text] of [
    ['gzip, deflate, br, zstd', 'br', 'js.br'],
    ['gzip, br; q=0', 'gzip', 'js.gz'],
    ['', null, 'js'],
  ] as const) {
    const response = await app.request('/sw.js', { headers: { 'Accept-Encoding': accepted } })
    const { headers } = response
    expect([headers.get('Content-Encoding'), await response.text()]).toEqual([encoding, text])
    // The type must be that of the script, even when the .br or .gz file is sent.
    expect(headers.get('Content-Type')).toBe('text/javascript; charset=utf-8')
    expect(headers.get('X-Content-Type-Options')).toBe('nosniff')
  }
})
