// Imports inside client/src go one way: a room may use the rooms before it, never those after it.
import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join, relative, resolve, sep } from 'node:path'

const ROOMS = ['lib', 'data', 'engines', 'texts', 'services', 'state', 'ui', 'blocks']
const SCREENS = ['portfolio', 'tools', 'pages', 'admin']
const IMPORT = /(?:\bfrom\s*|\bimport\s*\(?\s*)['"](\.[^'"]+)['"]/g

const isTest = (/** @type {string} */ file) => /\.test\.tsx?$/.test(file)

/** @param {string} from @param {string} to */
function mayImport(from, to) {
  if (from === to || from === 'shell') return true
  if (SCREENS.includes(from)) return ROOMS.includes(to)
  return ROOMS.includes(to) && ROOMS.indexOf(to) < ROOMS.indexOf(from)
}

/** One sentence for each import that runs against the direction of the rooms. @param {string} source */
export function wrongImports(source) {
  const roomOf = (/** @type {string} */ file) => relative(source, file).split(sep)[0] ?? ''
  const helpers = resolve(source, '../test') + sep
  return readdirSync(source, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && /\.tsx?$/.test(entry.name))
    .flatMap((entry) => {
      const file = join(entry.parentPath ?? entry.path, entry.name)
      const from = roomOf(file)
      if (![...ROOMS, ...SCREENS, 'shell'].includes(from)) return []
      return [...readFileSync(file, 'utf8').matchAll(IMPORT)]
        .map((match) => resolve(dirname(file), match[1] ?? ''))
        .filter((path) => !(isTest(file) && path.startsWith(helpers)))
        .map(roomOf)
        .filter((to) => !mayImport(from, to))
        .map((to) => `${relative(process.cwd(), file)}: ${from}/ may not import from ${to}/`)
    })
}

if (process.argv[1] === import.meta.filename) {
  const wrong = wrongImports(resolve(import.meta.dirname, '../client/src'))
  console.log(wrong.join('\n'))
  process.exitCode = wrong.length > 0 ? 1 : 0
}
