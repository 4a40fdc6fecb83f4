import { useEffect, useEffectEvent } from 'react'
import { pushBackHandler } from '../../state/backStack/backStack'
import { enterTool, leaveTool, toolOfEntry } from '../../state/backStack/historyEntry'
import type { OpenToolKey } from './screens'

/** Gives the open calculator its place in the browser's history. `leave` is called when Back leads out of it. */
export function useToolHistory(tool: OpenToolKey | null, leave: () => void) {
  const goBack = useEffectEvent((entryState: unknown) => {
    // Still an entry of this calculator, for another of its tabs: the router shows it.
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
