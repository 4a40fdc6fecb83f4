import { useEffect } from 'react'
import { useStoreSlice } from '../../lib/store'
import { accountOf } from '../../state/portfolio/holdingRules'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { focusableIn } from '../../ui/overlay/focus'
import { bringIntoView } from '../table/bringIntoView'
import type { HoldingsTable } from '../table/tableStore'

/**
 * When an account opens, its rows are drawn within a few frames, and their buttons right after them. Then we stop
 * looking.
 */
const MOST_FRAMES = 30

function showRow(id: string, framesLeft = MOST_FRAMES) {
  requestAnimationFrame(() => {
    const row = document.getElementById(`holding-${id}`)
    if (!row?.querySelector('button') && framesLeft > 0) return showRow(id, framesLeft - 1)
    if (!row) return
    bringIntoView(row)
    // Anyone who undid the removal with the keyboard goes on from this row, not from above the list.
    if (document.activeElement?.matches(':focus-visible')) {
      focusableIn(row)[0]?.focus({ preventScroll: true })
    }
  })
}

/** Scrolls to a holding whose removal was undone, wherever the person is on the page. */
export function useReturned(table: HoldingsTable) {
  const { displayHoldings } = usePortfolio()
  const returned = useStoreSlice(table.store, (state) => state.returned)
  useEffect(() => {
    if (!returned) return
    table.patch({ returned: null })
    table.markChanged([returned])
    // The holding may be in another portfolio than the one on the screen.
    const holding = displayHoldings.find(({ id }) => id === returned)
    if (!holding) return
    table.showAccount(accountOf(holding))
    showRow(returned)
  }, [returned, displayHoldings, table])
}
