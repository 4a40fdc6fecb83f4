import { Trash2 } from 'lucide-react'
import { Button } from '../../../ui/button/Button'
import { NumberInput } from '../../../ui/numberInput/NumberInput'
import { passFocusOn } from '../../../ui/overlay/focus'
import { MoveMenu } from '../../../ui/reorder/MoveMenu'
import type { useReorderDrag } from '../../../ui/reorder/useReorderDrag'
import type { RowId } from '../../kit/form/fields'
import { NameInput } from '../../kit/form/NameInput'
import { ColorDot } from '../ColorDot'
import type { BudgetCategory } from '../form'
import { isDebt, removeLine, setLine } from '../lines'
import type { Budget } from '../useBudget'
import './sections.css'
import { SplitButton } from './SplitButton'

const DEBT_COLOR = '#f87171'

export const lineNameId = (line: RowId) => `budget-line-${line}`

interface SpendingLineProps {
  budget: Budget
  line: BudgetCategory
  /** The section's colour. */
  color: string
  place: number
  count: number
  drag: ReturnType<typeof useReorderDrag>
  onMove: (to: number) => void
  onSplit: (anchor: Element) => void
}

export function SpendingLine(props: SpendingLineProps) {
  const { budget, line, place, count, drag } = props
  const { text, totals, edit, lineName } = budget
  const name = lineName(line)
  const owes = isDebt(line.name)
  const key = String(line.id)
  return (
    <div
      ref={drag.itemRef(key)}
      className="budget-line"
      data-debt={owes}
      data-dragging={drag.dragging === key}
    >
      <span
        {...drag.handleProps(key)}
        className="budget-line__grip"
        title={count > 1 ? text.holdToReorder : undefined}
        data-no-swipe=""
      >
        <MoveMenu name={name || text.category} place={place} count={count} axis="y" onMove={props.onMove} />
      </span>
      <ColorDot color={owes ? DEBT_COLOR : props.color} />
      <NameInput
        id={lineNameId(line.id)}
        value={name}
        onChange={(typed) => edit((now) => setLine(now, line.id, { name: typed, nameKey: '' }))}
        ariaLabel={text.category}
      />
      <NumberInput
        value={line.amount}
        onChange={(amount) => edit((now) => setLine(now, line.id, { amount }))}
        ariaLabel={name ? text.labelled(text.amount, name) : text.amount}
        suffix="$"
        clearable
        defaultValue=""
        validationRule={{ type: 'currency', allowClamp: true }}
      />
      {totals.isShared && <SplitButton budget={budget} line={line} onOpen={props.onSplit} />}
      <Button
        iconOnly
        className="budget-line__remove"
        title={text.removeRow}
        aria-label={text.removeRow}
        onClick={() => {
          passFocusOn()
          edit((now) => removeLine(now, line.id))
        }}
      >
        <Trash2 size={16} aria-hidden />
      </Button>
    </div>
  )
}
