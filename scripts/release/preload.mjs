// A page loads its code in steps: the start, the application, the screen. This script in its head requests all of it at
// once.
import { filesOf, filesWith, startFiles } from './builtFiles.mjs'

/** @typedef {import('./builtFiles.mjs').Bundle} Bundle */

/** Guests begin with the calculators, so that is what a first visit to /app needs. */
const SCREENS = {
  '/': { sources: ['src/pages/landing/LandingPage.tsx'], texts: ['shell'] },
  '/app': { sources: ['src/shell/AppRoot.tsx', 'src/tools/hub/ToolsHub.tsx'], texts: ['shell', 'hub'] },
}

/** Each calculator's own files, under the name of its folder. @param {Bundle} bundle @param {string[]} known */
function calculatorFiles(bundle, known) {
  const hub = filesWith(bundle, 'src/tools/hub/screens.ts')
  const screens = hub.flatMap((file) => (file.type === 'chunk' ? file.dynamicImports : []))
  return screens.flatMap((name) => {
    const screen = bundle[name]
    const module = (screen?.type === 'chunk' && screen.facadeModuleId) || ''
    const folder = /src\/tools\/(\w+)\//.exec(module)?.[1]
    return folder ? [[folder, filesOf(bundle, [module]).filter((file) => !known.includes(file))]] : []
  })
}

/** Files by address: "en/app" for a page in one language, "savings" for a calculator. @param {Bundle} bundle */
function filesByAddress(bundle) {
  const started = startFiles(bundle)
  const pages = ['en', 'fr'].flatMap((language) =>
    Object.entries(SCREENS).map(([path, { sources, texts }]) => {
      const dictionary = texts.map((family) => `src/texts/dictionary/${language}/${family}.ts`)
      const files = filesOf(bundle, [...sources, ...dictionary])
      return [language + path, files.filter((name) => !started.includes(name))]
    }),
  )
  const known = [...started, ...filesOf(bundle, SCREENS['/app'].sources)]
  return Object.fromEntries([...pages, ...calculatorFiles(bundle, known)])
}

/** Runs in the page. It is copied there as text, so it can't use anything from outside its braces. @param {Record<string, string[]>} files */
function preload(files) {
  // In the phone app and the desktop shell, these files are on the device already.
  if ('Capacitor' in window || 'talvoDesktop' in window) return
  let language = navigator.language
  try {
    language = localStorage.getItem('language') || language
  } catch {
    // If nothing can be stored, the browser's own language is used.
  }
  const page = (language.startsWith('fr') ? 'fr' : 'en') + location.pathname
  const tool = new URLSearchParams(location.search).get('tool') ?? ''
  const names = Object.hasOwn(files, page) ? [page, tool] : []
  for (const file of names.flatMap((name) => (Object.hasOwn(files, name) && files[name]) || [])) {
    const link = document.createElement('link')
    link.crossOrigin = ''
    link.rel = file.endsWith('.css') ? 'preload' : 'modulepreload'
    if (link.rel === 'preload') link.as = 'style'
    link.href = `/${file}`
    document.head.append(link)
  }
}

/** @param {Bundle} bundle */
export const preloadScript = (bundle) => `(${preload.toString()})(${JSON.stringify(filesByAddress(bundle))})`
