import { useEffect } from 'react'
import { useStoreSlice } from '../../lib/store'
import { accountOf } from '../../state/portfolio/holdingRules'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { focusableIn } from '../../ui/overlay/focus'
import { bringIntoView } from '../table/bringIntoView'
import type { HoldingsTable } from '../table/tableStore'

/** The rows of an account that opens are drawn within a few frames, and their buttons right after them. */
const MOST_FRAMES = 30

function showRow(id: string, framesLeft = MOST_FRAMES) {
  requestAnimationFrame(() => {
    const row = document.getElementById(`holding-${id}`)
    if (!row?.querySelector('button') && framesLeft > 0) return showRow(id, framesLeft - 1)
    if (!row) return
    bringIntoView(row)
    // Whoever called it back by key goes on from there, not from above the list.
    if (document.activeElement?.matches(':focus-visible')) {
      focusableIn(row)[0]?.focus({ preventScroll: true })
    }
  })
}

/** Shows a holding that was called back, wherever the person has scrolled since. */
export function useReturned(table: HoldingsTable) {
  const { displayHoldings } = usePortfolio()
  const returned = useStoreSlice(table.store, (state) => state.returned)
  useEffect(() => {
    if (!returned) return
    table.patch({ returned: null })
    table.markChanged([returned])
    // It may be in another portfolio than the one on the screen.
    const holding = displayHoldings.find(({ id }) => id === returned)
    if (!holding) return
    table.showAccount(accountOf(holding))
    showRow(returned)
  }, [returned, displayHoldings, table])
}
