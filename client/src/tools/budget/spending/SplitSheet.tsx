import { useRef } from 'react'
import { Button } from '../../../ui/button/Button'
import { BottomSheet } from '../../../ui/sheet/BottomSheet'
import { ShareFields } from '../ShareFields'
import type { BudgetCategory } from '../form'
import { effectiveSplit, setLine, setLineShare } from '../lines'
import { amountOf } from '../totals'
import type { Budget } from '../useBudget'
import './splitSheet.css'

interface SplitSheetProps {
  budget: Budget
  line: BudgetCategory
  anchor: Element
  onClose: () => void
}

/** Changes who pays a line. */
export function SplitSheet({ budget, line, anchor, onClose }: SplitSheetProps) {
  const { text, money, edit, values, lineName } = budget
  const done = useRef<HTMLButtonElement>(null)
  const title = lineName(line) || text.category
  const amount = amountOf(line)
  return (
    <BottomSheet
      open
      onClose={onClose}
      labelledBy="budget-split-title"
      head={
        <>
          <h2 id="budget-split-title" data-ph-mask="words">
            {title}
          </h2>
          <p className="budget-split-sheet__amount" data-ph-mask="">
            {money(amount)}
            {text.perMonth}
          </p>
        </>
      }
      closeLabel={text.close}
      anchor={anchor}
    >
      {(close) => (
        <ShareFields
          budget={budget}
          splits={effectiveSplit(values, line)}
          name={title}
          amount={amount}
          onShare={(person, typed) => edit((now) => setLineShare(now, line, person, typed))}
        >
          {line.own ? (
            <Button
              variant="secondary"
              onClick={() => {
                // This button disappears, so the focus moves on first.
                done.current?.focus()
                edit((now) => setLine(now, line.id, { own: false }))
              }}
            >
              {text.useHouseholdSplit}
            </Button>
          ) : (
            <span>{text.followsHouseholdSplit}</span>
          )}
          <Button ref={done} variant="primary" onClick={close}>
            {text.done}
          </Button>
        </ShareFields>
      )}
    </BottomSheet>
  )
}
