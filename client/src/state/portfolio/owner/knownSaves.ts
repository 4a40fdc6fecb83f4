// Two tabs can save at the same moment: each then builds on an older text than it replaces. So the stored text names the
// saves that it contains, and a tab that finds its own missing knows what to merge, and from where.
import { newUuid } from '../collection'
import type { PortfolioCollection } from '../types'

/** More than a tab misses while it is busy. */
const REMEMBERED = 12

/** Stands first in the text, so that it can be read without all that follows. */
const NAMES = /^\{"saves":\["([^\]]*)"\]/

export const savesIn = (text: string | null): readonly string[] =>
  NAMES.exec(text ?? '')?.[1]?.split('","') ?? []

/** What to store in place of a text. */
export const withSaves = ({ portfolios, activeId }: PortfolioCollection, replaced: string | null) => ({
  saves: [newUuid(), ...savesIn(replaced)].slice(0, REMEMBERED),
  portfolios,
  activeId,
})

/** What was in the storage at the latest saves that this tab has made or read. */
export function rememberSaves() {
  const contents = new Map<string, PortfolioCollection>()
  return {
    keep(name: string | undefined, content: PortfolioCollection) {
      if (name === undefined) return
      contents.delete(name)
      contents.set(name, content)
      const [oldest] = contents.keys()
      if (contents.size > REMEMBERED && oldest !== undefined) contents.delete(oldest)
    },
    /** The latest of them that a stored text builds on. */
    commonWith(text: string | null) {
      const name = savesIn(text).find((save) => contents.has(save))
      return name === undefined ? undefined : contents.get(name)
    },
    forget: () => contents.clear(),
    has: (name: string | undefined) => name !== undefined && contents.has(name),
  }
}
