// Search engines and other readers that run no scripts need the full address of each page. This writes it into their
// files.
import { readFileSync } from 'node:fs'
import { resolve } from 'node:path'

const MARK = '%SITE_ORIGIN%'

export const CRAWLER_FILES = ['robots.txt', 'sitemap.xml', 'llms.txt', 'llms-full.txt', 'index.md']

/** @param {string} address of the site @returns {import('vite').Plugin} */
export function siteOrigin(address) {
  // Every path already begins with a slash.
  const origin = address.replace(/\/+$/, '')
  const fill = (/** @type {string} */ text) => text.replaceAll(MARK, origin)
  let folder = ''
  return {
    name: 'site-origin',
    configResolved({ publicDir }) {
      folder = publicDir
    },
    transformIndexHtml: { order: 'pre', handler: fill },
    // Replaces the build's own copies of these files.
    generateBundle() {
      for (const fileName of CRAWLER_FILES) {
        this.emitFile({
          type: 'asset',
          fileName,
          source: fill(readFileSync(resolve(folder, fileName), 'utf8')),
        })
      }
    },
  }
}
