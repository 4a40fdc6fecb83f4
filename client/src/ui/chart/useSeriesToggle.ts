import { useState } from 'react'

export interface SeriesToggle {
  hidden: ReadonlySet<string>
  isHidden: (key: string) => boolean
  toggle: (key: string) => void
  /** Properties to spread onto the series with that key. */
  seriesProps: (key: string) => { hide?: true }
}

/** Lets people hide and show series through the legend. */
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
