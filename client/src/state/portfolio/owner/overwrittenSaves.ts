// A busy tab hears nothing of the others, and writes over what they save. One that is still open merges it in again. One
// that was closed or loaded anew can't: by then only the event that tells the busy tab of the save still has it.
import type { PortfolioCollection } from '../types'
import { savesIn, tabOf } from './knownSaves'

/** Longer than a tab takes that is still open. */
const OWN_MEND_MS = 2000

interface Missed {
  /** What both tabs had before. */
  common: PortfolioCollection
  timer: ReturnType<typeof setTimeout>
}

/** `bringBack` gets the last text of a tab that has been silent since. */
export function watchOverwrittenSaves(bringBack: (text: string, common: PortfolioCollection) => void) {
  const missed = new Map<string, Missed>()
  /** Others have built on them: they aren't lost. */
  const continued = new Set<string>()
  return {
    /** To be told of each save of another tab: `isKnown` when this page has it, `common` when not. */
    note(text: string, isKnown: boolean, common: PortfolioCollection | undefined) {
      const [save = '', ...before] = savesIn(text)
      for (const name of before) continued.add(name)
      const tab = tabOf(save)
      const earlier = missed.get(tab)
      clearTimeout(earlier?.timer)
      missed.delete(tab)
      const start = earlier?.common ?? common
      if (isKnown || !start) return
      const timer = setTimeout(() => {
        missed.delete(tab)
        if (!continued.has(save)) bringBack(text, start)
      }, OWN_MEND_MS)
      missed.set(tab, { common: start, timer })
    },
    forget() {
      for (const { timer } of missed.values()) clearTimeout(timer)
      missed.clear()
    },
  }
}
