// When two tabs save at the same moment, each replaces a text that it hasn't read. So the stored text lists the names
// of the saves that it contains. A tab that doesn't find its own save there knows what to merge, and from which common
// state.
import { newUuid } from '../collection'
import type { Holding, PortfolioCollection } from '../types'

/** More saves than a tab makes before it learns of the other tabs' saves. */
const NAMED = 12

/** The names come first in the text, so that they can be read without parsing the rest. */
const NAMES = /^\{"saves":\["([^\]]*)"\]/

export const savesIn = (text: string | null): readonly string[] =>
  NAMES.exec(text ?? '')?.[1]?.split('","') ?? []

/** The id of the page that made a save. */
export const tabOf = (save = '') => save.split('.')[0] ?? ''

/**
 * The collection to store, with the names of the saves that it contains and the mark of its owner. `replaced` is the
 * text that is stored now.
 */
export const withSave = (
  name: string,
  owner: string | undefined,
  { portfolios, activeId }: PortfolioCollection,
  replaced: string | null,
) => ({
  saves: [name, ...savesIn(replaced)].slice(0, NAMED),
  owner,
  portfolios,
  activeId,
})

/** The name for what was stored before texts listed any saves. */
const BEFORE_ALL = ''

/**
 * The content of the storage at every save that this tab has made or read. All of them are kept: while another tab is
 * busy, this one can save any number of times, and then find a text that is based on a much older state.
 */
export function rememberSaves() {
  const contents = new Map<string, PortfolioCollection>()
  const tab = newUuid()
  let count = 0
  return {
    newName: () => `${tab}.${++count}`,
    keep: (name = BEFORE_ALL, content: PortfolioCollection) => void contents.set(name, content),
    /** The latest known state on which a stored text is based. */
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

/** What another tab has saved, with this tab's objects for all rows that are the same, to save memory. */
export function withKnownRows(read: PortfolioCollection, known: PortfolioCollection): PortfolioCollection {
  const rows = new Map(known.portfolios.flatMap(({ holdings }) => holdings.map((row) => [row.id, row])))
  const knownRow = (row: Holding) => {
    const same = rows.get(row.id)
    return same && JSON.stringify(same) === JSON.stringify(row) ? same : row
  }
  const portfolios = read.portfolios.map((one) => ({ ...one, holdings: one.holdings.map(knownRow) }))
  return { ...read, portfolios }
}
