// The bundler wraps each `import()` in a function of its own. After a fetch that failed, browsers would then refuse the
// code until the page is reloaded. The application's own function takes its place, and is told all files that are needed.
import { resolve } from 'node:path'

const source = resolve(import.meta.dirname, '../../client/src/lib/importCode.ts')

/** @type {import('vite').ModulePreloadOptions} */
export const neededFiles = {
  polyfill: false,
  // For code in a single file, the bundler's own list is empty.
  resolveDependencies: (file, others) => (others.length > 0 ? others : [file]),
}

/** @returns {import('vite').Plugin} */
export const codeImports = () => ({
  name: 'code-imports',
  apply: 'build',
  enforce: 'pre',
  load: {
    filter: { id: /^\0vite\/preload-helper/ },
    handler: () => `export { importCode as __vitePreload } from ${JSON.stringify(source)}`,
  },
})
