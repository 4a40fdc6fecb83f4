import { Plus } from 'lucide-react'
import { Button } from '../../../ui/button/Button'
import { useReorderDrag } from '../../../ui/reorder/useReorderDrag'
import type { RowId } from '../../kit/form/fields'
import { CollapsibleBody } from '../CollapsibleBody'
import { freshId } from '../form'
import { addLine, linesOf, moveLine } from '../lines'
import type { SectionTotal } from '../totals'
import type { Budget } from '../useBudget'
import { SectionHeader } from './SectionHeader'
import './sections.css'
import { lineNameId, SpendingLine } from './SpendingLine'

interface SectionBlockProps {
  budget: Budget
  sectionTotal: SectionTotal
  onSplit: (line: RowId, anchor: Element) => void
}

/** A section: what it comes to, and its lines. */
export function SectionBlock({ budget, sectionTotal, onSplit }: SectionBlockProps) {
  const { text, values, totals, edit, focusNext } = budget
  const { section } = sectionTotal
  const lines = linesOf(values.categories, section)
  const move = (from: number, to: number) => edit((now) => moveLine(now, section, from, to))
  const keys = lines.map(({ id }) => String(id))
  const drag = useReorderDrag({ keys, onReorder: move, disabled: keys.length < 2 })
  const add = () => {
    const id = freshId(values)
    edit((now) => addLine(now, { id, sectionId: String(section.id) }))
    focusNext(lineNameId(id))
  }
  return (
    <section className="budget-section">
      <SectionHeader budget={budget} sectionTotal={sectionTotal} lineCount={lines.length} />
      <CollapsibleBody isOpen={!section.collapsed}>
        <div className="budget-section__body">
          {lines.length > 0 && (
            <div className="budget-line budget-line--heads" aria-hidden>
              <span>{text.category}</span>
              <span>{text.amount}</span>
              {totals.isShared && <span>{text.split}</span>}
            </div>
          )}
          {lines.map((line, place) => (
            <SpendingLine
              key={line.id}
              budget={budget}
              line={line}
              color={section.color}
              place={place}
              count={lines.length}
              drag={drag}
              onMove={(to) => move(place, to)}
              onSplit={(anchor) => onSplit(line.id, anchor)}
            />
          ))}
          <Button variant="dashed" size="sm" onClick={add}>
            <Plus size={14} aria-hidden />
            {text.addRow}
          </Button>
        </div>
      </CollapsibleBody>
    </section>
  )
}
