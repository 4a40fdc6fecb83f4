import { ChevronRight } from 'lucide-react'
import { type MouseEvent, type ReactNode, useId } from 'react'
import { useClickGuard } from '../../ui/overlay/clickGuard'
import './adminTable.css'

interface ExpandableRowProps {
  isOpen: boolean
  onToggle: () => void
  /** Names the button that opens the row: "Details of jroy". */
  label: string
  /** What a pointer reads on it, where that isn't plain. */
  hint?: string
  /** In the first cell, beside that button. */
  head?: ReactNode
  /** The other cells. */
  cells: ReactNode
  /** How many the row has in all. */
  columns: number
  /** What it opens. */
  children: ReactNode
}

/** A row of an `AdminTable` that opens where it is pressed, unless something in it was selected or pressed. */
export function ExpandableRow(props: ExpandableRowProps) {
  const { isOpen, onToggle, label, hint, head, cells, columns, children } = props
  const { guard } = useClickGuard()
  const id = useId()
  const onClick = guard(({ target }: MouseEvent) => {
    const control = (target as Element).closest('a, button, input, select, textarea')
    if (!control || control.matches('.admin-row__toggle')) onToggle()
  })
  return (
    <>
      <tr className="admin-row" data-open={isOpen} onClick={onClick}>
        <th scope="row">
          <div className="admin-row__head">
            <button
              type="button"
              className="admin-row__toggle"
              aria-label={label}
              title={hint}
              aria-expanded={isOpen}
              aria-controls={isOpen ? id : undefined}
            >
              <ChevronRight size={16} aria-hidden />
            </button>
            {head && <div>{head}</div>}
          </div>
        </th>
        {cells}
      </tr>
      {isOpen && (
        <tr id={id}>
          <td colSpan={columns} className="admin-row__detail">
            <div>{children}</div>
          </td>
        </tr>
      )}
    </>
  )
}
