// How what several screens need is divided into files. By itself each combination of screens gets one, most of them
// tiny, and on a phone's line every file costs time of its own.

/** @typedef {(id: string) => { importers: readonly string[] } | null} ModuleInfo */

/** Whether a public page begins with this module. @param {string} id @param {ModuleInfo} infoOf @param {Map<string, boolean>} known @returns {boolean} */
function belongsToPage(id, infoOf, known) {
  const answer = known.get(id)
  if (answer !== undefined) return answer
  known.set(id, id.includes('/src/pages/'))
  const belongs =
    known.get(id) || (infoOf(id)?.importers ?? []).some((importer) => belongsToPage(importer, infoOf, known))
  known.set(id, belongs)
  return belongs
}

/** Without the names of all the screens that share it. @param {{ name: string }} file */
export const fileName = ({ name }) => `assets/${name.split('~')[0]}-[hash].js`

/** @returns {import('vite').Rolldown.CodeSplittingOptions} */
export function sharedCode() {
  /** @type {Map<string, boolean>} */
  const known = new Map()
  return {
    minShareCount: 2,
    groups: [
      { name: 'start', tags: ['$initial'], minShareCount: 1, entriesAware: true, priority: 2 },
      {
        // Whoever only reads a page doesn't wait for the application's code.
        name: (/** @type {string} */ id, /** @type {{ getModuleInfo: ModuleInfo }} */ graph) =>
          belongsToPage(id, (one) => graph.getModuleInfo(one), known) ? 'page' : null,
        debugName: 'pages',
        priority: 1,
        entriesAware: true,
      },
      { name: 'shared', entriesAware: true, entriesAwareMergeThreshold: 20_000 },
    ],
  }
}
