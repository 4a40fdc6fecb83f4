import { ArrowDown, ChevronsUpDown } from 'lucide-react'
import { type DragEvent, type MouseEvent, useEffect, useRef } from 'react'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { MoveMenu } from '../../ui/reorder/MoveMenu'
import { GlossaryTip } from '../../ui/tooltip/GlossaryTip'
import type { SectionId, SortField } from '../columns/columnSettings'
import { useColumnDrag } from './columnDrag'
import './table.css'
import { useHoldingsTable, useTableSlice } from './tableStore'
import { TEXTS } from './texts'

interface ColumnHeaderProps {
  column: SectionId | 'asset'
  sortField: SortField
  /** The account whose table this header belongs to. */
  account: string
}

export function ColumnHeader({ column, sortField, account }: ColumnHeaderProps) {
  const text = useTexts(TEXTS)
  const { t } = useLanguage('portfolio')
  const name = t(`table.col.${column}`)
  const table = useHoldingsTable()
  const drag = useColumnDrag()
  const direction = useTableSlice(({ sort }) => (sort.key === sortField ? sort.dir : null))
  const buttonRef = useRef<HTMLButtonElement>(null)
  const wasPressed = useRef(false)
  // Sorting moves the rows. The focus stays on the header that was pressed.
  useEffect(() => {
    if (wasPressed.current) buttonRef.current?.focus({ preventScroll: true })
    wasPressed.current = false
  }, [direction])

  const sort = ({ currentTarget }: MouseEvent) => {
    wasPressed.current = true
    table.sortBy(sortField, account, currentTarget)
  }
  const dragProps = column === 'asset' ? {} : drag.headerProps(column, account)
  return (
    <th
      scope="col"
      aria-label={name}
      className="column-header"
      data-column={column}
      data-drop={column === 'asset' ? undefined : drag.edgeAt(column, account)}
      aria-sort={direction === null ? 'none' : direction === 'asc' ? 'ascending' : 'descending'}
      onClick={(event) => {
        if (!(event.target as Element).closest('button')) sort(event)
      }}
      {...(dragProps as { onDragStart?: (event: DragEvent) => void })}
    >
      <span className="column-header__content">
        {column !== 'asset' && (
          <MoveMenu
            isQuiet
            className="column-header__grip"
            name={name}
            axis="x"
            {...drag.moveProps(column)}
          />
        )}
        <button
          ref={buttonRef}
          type="button"
          className="column-header__sort"
          title={text.sort(name)}
          onClick={sort}
        >
          {name}
          {direction === null ? (
            <ChevronsUpDown size={12} className="column-header__idle" aria-hidden />
          ) : (
            <ArrowDown size={13} className="column-header__arrow" data-direction={direction} aria-hidden />
          )}
        </button>
        <GlossaryTip fieldKey={`holdings.col.${column}`} iconSize={13} />
      </span>
    </th>
  )
}
