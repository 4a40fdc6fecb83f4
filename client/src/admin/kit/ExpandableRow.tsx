import { ChevronRight } from 'lucide-react'
import { type MouseEvent, type ReactNode, useId } from 'react'
import { useClickGuard } from '../../ui/overlay/clickGuard'
import './adminTable.css'

interface ExpandableRowProps {
  isOpen: boolean
  onToggle: () => void
  /** Names the button that opens the row: "Details of jroy". */
  label: string
  /** A tooltip for the button, if its icon isn't clear enough. */
  hint?: string
  /** The content of the first cell, beside the button. */
  head?: ReactNode
  /** The other cells. */
  cells: ReactNode
  /** How many the row has in all. */
  columns: number
  /** What is shown when the row is open. */
  children: ReactNode
}

/**
 * A row of an `AdminTable` that opens when it is pressed anywhere, unless the person has selected text or pressed a
 * button in it.
 */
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
