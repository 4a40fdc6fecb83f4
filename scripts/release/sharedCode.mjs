// Decides how code that several screens share is divided into files. By default, each combination of screens gets a
// file of its own. Most are tiny, and on a phone every file costs time. So code that is always needed together goes
// into one file.

/** @typedef {import('vite').Rolldown.ModuleInfo} ModuleInfo */
/** @typedef {(id: string) => ModuleInfo | null} InfoOf */

const START = 'src/shell/main.tsx'
const LANDING = 'src/pages/landing/LandingPage.tsx'
const APP = 'src/shell/AppRoot.tsx'
const HUB = 'src/tools/hub/ToolsHub.tsx'
const CALCULATORS = 'src/tools/hub/screens.ts'

/** Code that at least this many calculators share goes into one file for all of them. */
const MANY_CALCULATORS = 3

/** A module and everything that it loads at once. @param {string} id @param {InfoOf} infoOf @param {Set<string>} [found] */
function withImports(id, infoOf, found = new Set()) {
  if (found.has(id)) return found
  found.add(id)
  for (const imported of infoOf(id)?.importedIds ?? []) withImports(imported, infoOf, found)
  return found
}

/** The public pages that a module opens. @param {string} id @param {InfoOf} infoOf */
const pagesOf = (id, infoOf) =>
  (infoOf(id)?.dynamicallyImportedIds ?? []).filter((imported) => imported.includes('/src/pages/'))

/** All that public pages load, sooner or later. @param {string} id @param {InfoOf} infoOf @param {Set<string>} [found] */
function withPublicPages(id, infoOf, found = new Set()) {
  if (found.has(id)) return found
  found.add(id)
  const importedIds = infoOf(id)?.importedIds ?? []
  for (const imported of [...importedIds, ...pagesOf(id, infoOf)]) withPublicPages(imported, infoOf, found)
  return found
}

/**
 * The files, and which modules belong to each; a module lies in the first that wants it. Whatever a module imports is
 * needed wherever the module is, so a file imports from those before it alone: no two files need each other.
 * @param {string} root @param {InfoOf} infoOf @returns {Record<string, (id: string) => boolean>}
 */
function files(root, infoOf) {
  const of = (/** @type {string} */ source) => withImports(`${root}/${source}`, infoOf)
  const [landing, app, hub] = [of(LANDING), of(APP), of(HUB)]
  const calculators = (infoOf(`${root}/${CALCULATORS}`)?.dynamicallyImportedIds ?? []).map((id) =>
    withImports(id, infoOf),
  )
  const start = of(START)
  const site = withPublicPages(`${root}/${START}`, infoOf)
  const isOfMany = (/** @type {string} */ id) =>
    calculators.filter((calculator) => calculator.has(id)).length >= MANY_CALCULATORS
  const isOfApp = (/** @type {string} */ id) => app.has(id) || hub.has(id) || isOfMany(id)
  const isOfAny = (/** @type {string} */ id) => calculators.some((calculator) => calculator.has(id))
  const otherPages = [...start]
    .flatMap((id) => pagesOf(id, infoOf))
    .filter((id) => !id.endsWith(LANDING))
    .map((id) => withImports(id, infoOf))
  return {
    // Without the module that starts the application, since other pages need this file too.
    start: (id) => start.has(id) && !id.endsWith(START),
    page: (id) => landing.has(id) && (isOfApp(id) || isOfAny(id)),
    frame: (id) => landing.has(id) && otherPages.some((page) => page.has(id)),
    site: (id) => site.has(id) && isOfApp(id),
    app: (id) => app.has(id),
    hub: (id) => hub.has(id),
    calculator: isOfMany,
  }
}

/** @param {string} root @returns {import('vite').Rolldown.CodeSplittingOptions} */
export function sharedCode(root) {
  /** @type {ReturnType<typeof files> | undefined} */
  let known
  const names = ['start', 'page', 'frame', 'site', 'app', 'hub', 'calculator']
  return {
    groups: names.map((name, index) => ({
      debugName: name,
      priority: names.length - index,
      name: (id, graph) => {
        known ??= files(root, (module) => graph.getModuleInfo(module))
        return known[name]?.(id) ? name : null
      },
    })),
  }
}
