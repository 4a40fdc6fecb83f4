import { useEffect, useEffectEvent } from 'react'
import { pushBackHandler } from '../../state/backStack/backStack'
import { enterTool, leaveTool, toolOfEntry } from '../../state/backStack/historyEntry'
import type { OpenToolKey } from './screens'

/**
 * Gives the open calculator an entry in the browser's history. `leave` is called when Back leads out of the calculator.
 */
export function useToolHistory(tool: OpenToolKey | null, leave: () => void) {
  const goBack = useEffectEvent((entryState: unknown) => {
    // The entry may belong to another tab of the same calculator: then the router shows that tab.
    if (toolOfEntry(entryState) !== tool) leave()
  })
  useEffect(() => {
    if (!tool) {
      leaveTool()
      return
    }
    enterTool(tool)
    return pushBackHandler((entryState) => goBack(entryState))
  }, [tool])
}
