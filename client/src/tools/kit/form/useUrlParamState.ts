import { useState } from 'react'
import { useLocation, useNavigate } from 'react-router'
import type { StorageKey } from '../../../data/storageKeys'
import { readKey, safeLocalStorage, writeKey } from '../../../services/storage/browserStorage'
import { toolOfEntry } from '../../../state/backStack/historyEntry'

interface UrlParamOptions<T extends string> {
  paramName: string
  valid: readonly T[]
  defaultValue: T
  /** Remembers the choice also without the address. */
  storageKey?: StorageKey
}

/** A tab that stands in the page's address: Back leads to the one before. */
export function useUrlParamState<T extends string>(options: UrlParamOptions<T>) {
  const { paramName, valid, defaultValue, storageKey } = options
  const { search } = useLocation()
  const navigate = useNavigate()
  const known = (text: string | null) => valid.find((value) => value === text)
  const inAddress = known(new URLSearchParams(search).get(paramName))
  const [value, setValue] = useState<T>(
    () => inAddress ?? known(storageKey ? readKey(safeLocalStorage(), storageKey) : null) ?? defaultValue,
  )
  const [atOpening] = useState(value)
  const [seen, setSeen] = useState(search)
  if (search !== seen) {
    setSeen(search)
    // The entry before the first switch names no tab.
    setValue(inAddress ?? atOpening)
  }
  return [
    value,
    (next: T) => {
      setValue(next)
      if (storageKey) writeKey(safeLocalStorage(), storageKey, next)
      const parameters = new URLSearchParams(window.location.search)
      parameters.set(paramName, next)
      // The entry belongs to the calculator that is open: going back to it doesn't close it.
      void navigate({ search: `?${parameters}` }, { state: { tool: toolOfEntry(window.history.state) } })
    },
  ] as const
}
