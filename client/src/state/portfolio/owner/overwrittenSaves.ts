// A busy tab doesn't notice the saves of other tabs, and overwrites them. A tab that is still open then merges its own
// save in again. A tab that was closed or reloaded can't: its save is left only in the event that the busy tab receives
// later.
import type { PortfolioCollection } from '../types'
import { savesIn, tabOf } from './knownSaves'

/** Longer than an open tab needs to merge its own save again. */
const OWN_MEND_MS = 2000

interface Missed {
  /** The last state that both tabs had. */
  common: PortfolioCollection
  timer: ReturnType<typeof setTimeout>
}

/** `bringBack` gets the last text of a tab that hasn't saved again in time. */
export function watchOverwrittenSaves(bringBack: (text: string, common: PortfolioCollection) => void) {
  const missed = new Map<string, Missed>()
  /** Names of saves on which another save is based: these aren't lost. */
  const continued = new Set<string>()
  return {
    /**
     * To be called for each save of another tab. `isKnown` says whether this page already has the save; `common` is the
     * last state that both had.
     */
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
