// Some readers of the site run no script: what they read names the whole address of each page.
import { readFileSync } from 'node:fs'
import { resolve } from 'node:path'

const MARK = '%SITE_ORIGIN%'

export const CRAWLER_FILES = ['robots.txt', 'sitemap.xml', 'llms.txt', 'llms-full.txt', 'index.md']

/** @param {string} address of the site @returns {import('vite').Plugin} */
export function siteOrigin(address) {
  // Every path begins with a slash of its own.
  const origin = address.replace(/\/+$/, '')
  const fill = (/** @type {string} */ text) => text.replaceAll(MARK, origin)
  let folder = ''
  return {
    name: 'site-origin',
    configResolved({ publicDir }) {
      folder = publicDir
    },
    transformIndexHtml: { order: 'pre', handler: fill },
    // In place of the copies that the build makes of them.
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
