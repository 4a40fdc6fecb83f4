// Two tabs can save at the same moment: each then builds on an older text than it replaces. So the stored text names the
// saves that it contains, and a tab that finds its own missing knows what to merge, and from where.
import { newUuid } from '../collection'
import type { Holding, PortfolioCollection } from '../types'

/** More than a tab makes before it hears of the others' saves. */
const NAMED = 12

/** Stands first in the text, so that it can be read without all that follows. */
const NAMES = /^\{"saves":\["([^\]]*)"\]/

export const savesIn = (text: string | null): readonly string[] =>
  NAMES.exec(text ?? '')?.[1]?.split('","') ?? []

/** The page that has made a save. */
export const tabOf = (save = '') => save.split('.')[0] ?? ''

/** What to store in place of a text. */
export const withSave = (
  name: string,
  { portfolios, activeId }: PortfolioCollection,
  replaced: string | null,
) => ({
  saves: [name, ...savesIn(replaced)].slice(0, NAMED),
  portfolios,
  activeId,
})

/** What the storage held before its text named any saves. */
const BEFORE_ALL = ''

/**
 * What was in the storage at every save that this tab has made or read. All are kept: while another tab is busy, this one
 * may save any number of times, and then finds a text that builds on what was there before.
 */
export function rememberSaves() {
  const contents = new Map<string, PortfolioCollection>()
  const tab = newUuid()
  let count = 0
  return {
    newName: () => `${tab}.${++count}`,
    keep: (name = BEFORE_ALL, content: PortfolioCollection) => void contents.set(name, content),
    /** The latest of them that a stored text builds on. */
    commonWith(text: string | null) {
      const names = savesIn(text)
      const isFromTheStart = names.length > 0 && names.length < NAMED
      const name = [...names, ...(isFromTheStart ? [BEFORE_ALL] : [])].find((save) => contents.has(save))
      return name === undefined ? undefined : contents.get(name)
    },
    forget: () => contents.clear(),
    has: (name: string) => contents.has(name),
  }
}

/** What another tab has saved, with the rows that this one has already: only the others take more memory. */
export function withKnownRows(read: PortfolioCollection, known: PortfolioCollection): PortfolioCollection {
  const rows = new Map(known.portfolios.flatMap(({ holdings }) => holdings.map((row) => [row.id, row])))
  const knownRow = (row: Holding) => {
    const same = rows.get(row.id)
    return same && JSON.stringify(same) === JSON.stringify(row) ? same : row
  }
  const portfolios = read.portfolios.map((one) => ({ ...one, holdings: one.holdings.map(knownRow) }))
  return { ...read, portfolios }
}
