import { useState } from 'react'
import { useLocation, useNavigate } from 'react-router'
import type { StorageKey } from '../../../data/storageKeys'
import type { ToolKey } from '../../../data/toolKeys'
import { readKey, safeLocalStorage, writeKey } from '../../../services/storage/browserStorage'
import { TOOL_PARAMETER, type TabParameter, tabInAddress } from '../../../state/backStack/historyEntry'

interface UrlParamOptions<T extends string> {
  tool: ToolKey
  paramName: TabParameter
  valid: readonly T[]
  defaultValue: T
  /** Also keeps the choice on this device, for addresses that don't name it. */
  storageKey?: StorageKey
}

/** A tab that stands in the page's address: Back leads to the one before. */
export function useUrlParamState<T extends string>(options: UrlParamOptions<T>) {
  const { tool, paramName, valid, defaultValue, storageKey } = options
  const navigate = useNavigate()
  const known = (text: string | null) => valid.find((value) => value === text)
  const inAddress = () => known(tabInAddress(tool, paramName))
  /** Used when the address names no tab: the tab that was open at first. */
  const [atOpening] = useState<T>(
    () => known(storageKey ? readKey(safeLocalStorage(), storageKey) : null) ?? defaultValue,
  )
  const [value, setValue] = useState(() => inAddress() ?? atOpening)
  // The router tells when the address changes. The tab is read from the page itself, since some changes don't go
  // through the router.
  const step = useLocation()
  const [seen, setSeen] = useState(step)
  if (step !== seen) {
    setSeen(step)
    setValue(inAddress() ?? atOpening)
  }
  return [
    value,
    (next: T) => {
      setValue(next)
      if (storageKey) writeKey(safeLocalStorage(), storageKey, next)
      const parameters = new URLSearchParams(window.location.search)
      parameters.set(TOOL_PARAMETER, tool)
      parameters.set(paramName, next)
      // Marks the history entry as the calculator's own, so that going back to it doesn't close the calculator.
      void navigate({ search: `?${parameters}` }, { state: { tool } })
    },
  ] as const
}
