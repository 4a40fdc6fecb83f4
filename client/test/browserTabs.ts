import { vi } from 'vitest'
import { createPortfolioOwner } from '../src/state/portfolio/owner/portfolioOwner'
import { memoryStorage } from './memoryStorage'

interface Change {
  key: string
  text: string | null
}

const put = (storage: ReturnType<typeof memoryStorage>, { key, text }: Change) =>
  text === null ? storage.removeItem(key) : storage.setItem(key, text)

/**
 * Tabs of one browser. Each has its portfolios in memory and its own copy of the storage. A busy tab doesn't notice
 * what the others write, and overwrites it.
 */
export function openBrowser(initial: Record<string, string> = {}) {
  const stored = memoryStorage(initial)
  const tabs = new Set<ReturnType<typeof open>>()
  // Pages in the background store everything at once, which makes the tests simpler.
  if (typeof document === 'undefined') vi.stubGlobal('document', { hidden: true })
  else vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)

  function open() {
    const copy = memoryStorage(Object.fromEntries(stored.texts))
    /** Changes of other tabs that this one hasn't processed yet. Those that it has overwritten since are outdated. */
    let missed: (Change & { isOutdated?: true })[] = []
    let isBusy = false

    function write(change: Change) {
      if (copy.getItem(change.key) === change.text) return
      missed = missed.map((one) => (one.key === change.key ? { ...one, isOutdated: true } : one))
      for (const storage of [copy, stored]) put(storage, change)
      for (const other of tabs) if (other !== tab) other.hear(change)
    }
    const localStorage = {
      getItem: copy.getItem,
      setItem: (key: string, text: string) => write({ key, text }),
      removeItem: (key: string) => write({ key, text: null }),
    }
    /** Runs code of this tab with its own copy of the storage. */
    function inTab<T>(work: () => T): T {
      const outer = Object.getOwnPropertyDescriptor(globalThis, 'localStorage')
      const { setTimeout } = globalThis
      Object.defineProperty(globalThis, 'localStorage', { configurable: true, value: localStorage })
      globalThis.setTimeout = ((later: () => void, ms: number) =>
        setTimeout(() => inTab(later), ms)) as typeof setTimeout
      try {
        return work()
      } finally {
        globalThis.setTimeout = setTimeout
        Object.defineProperty(globalThis, 'localStorage', outer ?? { configurable: true, value: undefined })
      }
    }
    const tell = ({ key, text }: Change) => {
      const event = { key, newValue: text } as Pick<StorageEvent, 'key' | 'newValue'>
      queueMicrotask(() => inTab(() => tab.owner.followStorage(event)))
    }
    const tab = {
      inTab,
      owner: inTab(createPortfolioOwner),
      hear(change: Change) {
        missed.push(change)
        if (!isBusy) tab.beFree()
      },
      beBusy() {
        isBusy = true
      },
      beFree() {
        isBusy = false
        for (const change of missed.splice(0)) {
          if (!change.isOutdated) put(copy, change)
          tell(change)
        }
      },
      close: () => tabs.delete(tab),
    }
    tabs.add(tab)
    return tab
  }
  return { open }
}
