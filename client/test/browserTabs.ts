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
 * Tabs of one browser, each with the portfolios in memory and with its own copy of the storage. While a tab is busy, it
 * hears nothing of what the others write, and writes over it.
 */
export function openBrowser(initial: Record<string, string> = {}) {
  const stored = memoryStorage(initial)
  const tabs = new Set<ReturnType<typeof open>>()
  // What a page in the background has to store is stored at once.
  vi.stubGlobal('document', { hidden: true })

  function open() {
    const copy = memoryStorage(Object.fromEntries(stored.texts))
    /** The others' changes, from before its own latest and since. */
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
    /** Whatever the tab does, it does with its own copy of the storage. */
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
