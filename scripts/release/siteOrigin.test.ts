// @vitest-environment jsdom
import { readFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { expect, test, vi } from 'vitest'
import { GUIDE_SLUGS } from '../../client/src/data/guides'
import { TOOL_COUNT } from '../../client/src/data/toolKeys'
import { CRAWLER_FILES, siteOrigin } from './siteOrigin.mjs'

const read = (name: string) => readFileSync(resolve(import.meta.dirname, '../../client/public', name), 'utf8')

test('the sitemap is valid, and names every guide in the order of the library', () => {
  const sitemap = new DOMParser().parseFromString(read('sitemap.xml'), 'application/xml')
  const pages = [...sitemap.querySelectorAll('url')].map((page) => ({
    path: page.querySelector('loc')?.textContent?.replace('%SITE_ORIGIN%', ''),
    alternates: page.getElementsByTagName('xhtml:link').length,
  }))
  expect(pages).toHaveLength(24)
  expect(pages.slice(5, 21).map(({ path }) => path)).toEqual(GUIDE_SLUGS.map((slug) => `/guides/${slug}`))
  expect(pages.filter(({ alternates }) => alternates !== 3).map(({ path }) => path)).toEqual(['/llms.txt'])
})

test('what crawlers read names no site but the one that the build is for', () => {
  const addresses = CRAWLER_FILES.flatMap((name) => read(name).match(/https?:\/\/[^\s")]+/g) ?? [])
  expect(addresses).toEqual(['http://www.sitemaps.org/schemas/sitemap/0.9', 'http://www.w3.org/1999/xhtml'])
  for (const name of ['llms.txt', 'llms-full.txt']) {
    const listed = read(name).match(/(?<=\/guides\/)[\w-]+/g)
    expect(listed?.toSorted()).toEqual(GUIDE_SLUGS.toSorted())
  }
})

test('a site that is set with a slash at its end has one slash before each path', async () => {
  const emitted: Record<string, string> = {}
  const { configResolved, generateBundle } = siteOrigin('https://example.com/') as unknown as {
    configResolved(config: { publicDir: string }): void
    generateBundle(this: { emitFile(file: { fileName: string; source: string }): void }): void
  }
  configResolved({ publicDir: resolve(import.meta.dirname, '../../client/public') })
  generateBundle.call({ emitFile: ({ fileName, source }) => void (emitted[fileName] = source) })
  expect(Object.keys(emitted)).toEqual(CRAWLER_FILES)
  for (const text of Object.values(emitted)) expect(text).not.toContain('example.com//')
  expect(emitted['robots.txt']).toContain('Sitemap: https://example.com/sitemap.xml')

  vi.stubEnv('TALVO_PUBLIC_SITE_ORIGIN', 'https://example.com/')
  const { PUBLIC_SITE_ORIGIN } = await import('../../client/src/data/buildSettings')
  expect(PUBLIC_SITE_ORIGIN).toBe('https://example.com')
})

test('language models are told how many calculators there are', () => {
  const told = read('llms.txt').match(/\d+(?= calculators)/g)
  expect(told).toEqual([String(TOOL_COUNT), String(TOOL_COUNT)])
})
