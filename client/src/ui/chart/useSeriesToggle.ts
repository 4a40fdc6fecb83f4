import { useState } from 'react'

export interface SeriesToggle {
  hidden: ReadonlySet<string>
  isHidden: (key: string) => boolean
  toggle: (key: string) => void
  /** Spread onto the series of that key. */
  seriesProps: (key: string) => { hide?: true }
}

/** Lets the legend switch series on and off. */
export function useSeriesToggle(initiallyHidden: Iterable<string> = []): SeriesToggle {
  const [hidden, setHidden] = useState<ReadonlySet<string>>(() => new Set(initiallyHidden))
  return {
    hidden,
    isHidden: (key) => hidden.has(key),
    toggle: (key) =>
      setHidden((current) => {
        const next = new Set(current)
        if (!next.delete(key)) next.add(key)
        return next
      }),
    seriesProps: (key) => (hidden.has(key) ? { hide: true } : {}),
  }
}
