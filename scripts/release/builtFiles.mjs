// Finds the built files of each part of the application. It reads the build itself, so there is no list to keep up to
// date.

/** @typedef {import('vite').Rolldown.OutputBundle} Bundle */

/** The modules in a file. A file that only re-exports a module has none, and counts as that module. @param {Bundle[string]} file */
const sourcesOf = (file) =>
  file.type === 'chunk' ? [...file.moduleIds, file.facadeModuleId ?? ''] : file.originalFileNames

/** Adds a file and everything that it loads at once. @param {Bundle} bundle @param {string} name @param {Set<string>} found */
function addWithImports(bundle, name, found) {
  const file = bundle[name]
  if (!file || found.has(name)) return
  found.add(name)
  if (file.type !== 'chunk') return
  for (const style of file.viteMetadata?.importedCss ?? []) found.add(style)
  for (const imported of file.imports) addWithImports(bundle, imported, found)
}

/**
 * The files that hold something of a source, which is a part of a path: "src/portfolio/". One that no file comes from
 * has been renamed, and fails the build.
 * @param {Bundle} bundle @param {string} source
 */
export function filesWith(bundle, source) {
  const files = Object.values(bundle).filter((file) => sourcesOf(file).some((name) => name.includes(source)))
  if (files.length === 0) throw new Error(`No built file comes from "${source}": has it been renamed?`)
  return files
}

/** Names of all files that hold something of these sources, and of what they load at once. @param {Bundle} bundle @param {string[]} sources */
export function filesOf(bundle, sources) {
  /** @type {Set<string>} */
  const found = new Set()
  for (const { fileName } of sources.flatMap((source) => filesWith(bundle, source))) {
    addWithImports(bundle, fileName, found)
  }
  return [...found].sort()
}

/** The files with which every page begins. @param {Bundle} bundle */
export const startFiles = (bundle) => filesOf(bundle, ['src/shell/main.tsx'])
