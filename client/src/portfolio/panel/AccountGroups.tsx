import { useEffect, useEffectEvent } from 'react'
import { useIsPastFirstFrame } from '../../lib/afterFirstFrame'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { accountOf } from '../../state/portfolio/holdingRules'
import { MoveMenu } from '../../ui/reorder/MoveMenu'
import { useReorderDrag } from '../../ui/reorder/useReorderDrag'
import type { ColumnSettings } from '../columns/columnSettings'
import { useShownAccountName } from '../figures/useShownAccountName'
import { useHoldingTotals } from '../figures/useHoldingTotals'
import { AccountGroup } from '../table/AccountGroup'
import { orderedAccounts } from '../table/sorting'
import '../table/table.css'
import { useHoldingsTable, useTableSlice } from '../table/tableStore'

/** How many accounts most windows show below the key figures. The others are drawn a frame later. */
const FIRST_ACCOUNTS = 3

/** The holdings by account, in the person's own order. */
export function AccountGroups({
  columns,
  isMobileLayout,
}: {
  columns: ColumnSettings
  isMobileLayout: boolean
}) {
  const { displayHoldings, displayLiabilities } = usePortfolio()
  const totals = useHoldingTotals()
  const nameOf = useShownAccountName()
  const table = useHoldingsTable()
  const order = useTableSlice(({ accountOrder }) => accountOrder)
  const accounts = orderedAccounts(order, [...new Set(displayHoldings.map(accountOf))])
  // The order also keeps accounts that are gone: one that comes back finds its place again.
  const keepOrder = useEffectEvent(() => table.patch({ accountOrder: [...new Set([...order, ...accounts])] }))
  const hasAll = useIsPastFirstFrame()
  const names = accounts.join('\n')
  useEffect(() => {
    if (names) keepOrder()
  }, [names])
  const { dragging, itemRef, handleProps, surfaceProps } = useReorderDrag({
    keys: accounts,
    onReorder: (from, to) => table.moveAccount(accounts, from, to),
    disabled: accounts.length < 2,
  })
  return (
    <div className="accounts">
      {accounts.slice(0, hasAll ? undefined : FIRST_ACCOUNTS).map((account, place) => (
        <div key={account} ref={itemRef(account)} data-dragging={dragging === account}>
          <AccountGroup
            account={account}
            name={nameOf(account)}
            holdings={displayHoldings.filter((holding) => accountOf(holding) === account)}
            liabilities={displayLiabilities}
            columns={columns}
            totals={totals}
            isMobileLayout={isMobileLayout}
            headerProps={surfaceProps(account)}
            handleProps={handleProps(account)}
            moveMenu={
              <MoveMenu
                name={nameOf(account)}
                place={place}
                count={accounts.length}
                axis="y"
                onMove={(to) => table.moveAccount(accounts, place, to)}
              />
            }
          />
        </div>
      ))}
    </div>
  )
}
