// What a built client has beside its pages: the service worker, its version, and the bundle for phones.
import { createHash, createSign } from 'node:crypto'
import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join, relative, resolve, sep } from 'node:path'
import { zipSync } from 'fflate'

const client = resolve(import.meta.dirname, '../client')

/** Modules whose files a visitor has without a network, from the first visit on. */
const OFFLINE_MODULES = [
  /pages\/landing\/LandingPage/,
  /shell\/AppRoot/,
  /tools\/hub\/ToolsHub/,
  /texts\/dictionary\/(en|fr)\/(shell|hub)\./,
]

/** @typedef {import('vite').Rolldown.OutputBundle} Bundle */

/** The files of the entry and of the modules above, with everything that they load at once. @param {Bundle} bundle */
function offlineFiles(bundle) {
  /** @type {Set<string>} */
  const files = new Set()
  /** @param {string} name */
  function add(name) {
    const chunk = bundle[name]
    if (files.has(name) || chunk?.type !== 'chunk') return
    files.add(name)
    for (const style of chunk.viteMetadata?.importedCss ?? []) files.add(style)
    for (const imported of chunk.imports) add(imported)
  }
  for (const chunk of Object.values(bundle)) {
    if (chunk.type !== 'chunk') continue
    const module = chunk.facadeModuleId ?? ''
    if (module.endsWith('index.html') || OFFLINE_MODULES.some((name) => name.test(module)))
      add(chunk.fileName)
  }
  return [...files].map((name) => `/${name}`).sort()
}

/** @param {string} folder */
function zipFolder(folder) {
  const paths = readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => join(entry.parentPath ?? entry.path, entry.name))
    .sort()
  const files = paths.map((path) => [relative(folder, path).split(sep).join('/'), readFileSync(path)])
  // A fixed date: the same files give the same bundle.
  return Buffer.from(zipSync(Object.fromEntries(files), { level: 6, mtime: '2020-01-01T00:00:00Z' }))
}

/** @param {Buffer} file @param {string | undefined} key a private key as PEM text */
const signatureOf = (file, key) => (key ? createSign('SHA256').update(file).sign(key, 'base64') : undefined)

/**
 * Everything from the site itself, but for the services that this build is set up with.
 * @param {Record<string, string | undefined>} env
 */
function contentSecurityPolicy(env) {
  const origin = (/** @type {string} */ name) => {
    const address = env[`TALVO_PUBLIC_${name}`]
    if (!address) return ''
    if (URL.canParse(address)) return new URL(address).origin
    throw new Error(`TALVO_PUBLIC_${name} is "${address}": give a whole address, as https://example.com.`)
  }
  const auth = origin('AUTH_URL')
  const captcha = env.TALVO_PUBLIC_CAPTCHA_SITE_KEY ? 'https://challenges.cloudflare.com' : ''
  const analytics = origin('ANALYTICS_HOST')
  const rules = {
    'default-src': ["'self'"],
    'script-src': ["'self'", "'unsafe-inline'", captcha, analytics],
    'style-src': ["'self'", "'unsafe-inline'"],
    'font-src': ["'self'", 'data:'],
    'img-src': ["'self'", 'data:', 'https:'],
    'connect-src': [
      "'self'",
      origin('API_ORIGIN'),
      origin('SITE_ORIGIN'),
      auth,
      auth.replace(/^http/, 'ws'),
      analytics,
    ],
    'frame-src': [captcha || "'none'"],
    'worker-src': ["'self'", 'blob:'],
    'base-uri': ["'self'"],
    'form-action': ["'self'"],
    'object-src': ["'none'"],
  }
  return Object.entries(rules)
    .map(([rule, sources]) => [rule, ...new Set(sources.filter(Boolean))].join(' '))
    .join('; ')
}

/** @param {string} version @returns {import('vite').Plugin} */
export function releaseFiles(version) {
  return {
    name: 'release-files',
    apply: 'build',
    transformIndexHtml: {
      order: 'post',
      handler: () => [
        {
          tag: 'meta',
          attrs: { 'http-equiv': 'Content-Security-Policy', content: contentSecurityPolicy(process.env) },
          injectTo: 'head-prepend',
        },
        ...(process.env.TALVO_PUBLIC_ORIGIN_TRIALS ?? '')
          .split(/[\s,]+/)
          .filter(Boolean)
          .map((content) => ({
            tag: 'meta',
            attrs: { 'http-equiv': 'origin-trial', content },
            injectTo: /** @type {const} */ ('head'),
          })),
      ],
    },
    writeBundle({ dir = '' }, bundle) {
      const worker = readFileSync(join(client, 'serviceWorker.js'), 'utf8')
      const filled = worker
        .replace('__VERSION__', version)
        .replace('__FILES__', JSON.stringify(offlineFiles(bundle)))
      writeFileSync(join(dir, 'sw.js'), filled)

      const zip = zipFolder(dir)
      writeFileSync(join(dir, 'bundle.zip'), zip)
      const feed = {
        version,
        timestamp: new Date().toISOString(),
        sha256: createHash('sha256').update(zip).digest('hex'),
        signature: signatureOf(zip, process.env.TALVO_BUNDLE_SIGNING_KEY),
      }
      writeFileSync(join(dir, 'bundle-version.json'), JSON.stringify(feed))
    },
  }
}
