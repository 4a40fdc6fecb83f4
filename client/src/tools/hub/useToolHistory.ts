import { useEffect, useEffectEvent } from 'react'
import type { AccountAlias } from '../../data/toolKeys'
import { pushBackHandler } from '../../state/backStack/backStack'
import { enterTool, leaveTool, toolOfEntry } from '../../state/backStack/historyEntry'
import type { OpenToolKey } from './screens'

/**
 * Gives the open calculator an entry in the browser's history. `leave` is called when Back leads out of the calculator.
 * `account` is the one that the registered-accounts calculator shows first.
 */
export function useToolHistory(
  tool: OpenToolKey | null,
  leave: () => void,
  account: AccountAlias | null = null,
) {
  const enter = useEffectEvent((entered: OpenToolKey) =>
    enterTool(entered, entered === 'registered' ? account : null),
  )
  const goBack = useEffectEvent((entryState: unknown) => {
    // The entry may belong to another tab of the same calculator: then the router shows that tab.
    if (toolOfEntry(entryState) !== tool) leave()
  })
  useEffect(() => {
    if (!tool) {
      leaveTool()
      return
    }
    enter(tool)
    return pushBackHandler((entryState) => goBack(entryState))
  }, [tool])
}
