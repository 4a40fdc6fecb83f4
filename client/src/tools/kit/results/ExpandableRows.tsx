import { ChevronDown } from 'lucide-react'
import { useId, useState } from 'react'
import { accessibleTextColor } from '../../../ui/accessibleTextColor'
import './results.css'
import {
  groupColumns,
  largestTotal,
  miniBar,
  type YearTableBarGroup,
  type YearTableColumn,
} from './yearTable'

interface ExpandableRowsProps<R> {
  first: YearTableColumn<R>
  /** The columns that a closed row shows. */
  summary: readonly YearTableColumn<R>[]
  /** The columns that an open row shows. */
  details: readonly YearTableColumn<R>[]
  rows: readonly R[]
  rowKey: (row: R) => string | number
  barGroup?: YearTableBarGroup<R>
}

/** One line for each year, which can be opened to show the other columns. */
export function ExpandableRows<R>({
  first,
  summary,
  details,
  rows,
  rowKey,
  barGroup,
}: ExpandableRowsProps<R>) {
  const id = useId()
  const [open, setOpen] = useState<ReadonlySet<string | number>>(new Set())
  const largest = barGroup ? largestTotal(rows, barGroup) : 0
  const toggle = (key: string | number) => {
    const next = new Set(open)
    if (!next.delete(key)) next.add(key)
    setOpen(next)
  }
  const colorOf = (key: string) => {
    const color = barGroup?.colors[barGroup.keys?.indexOf(key) ?? -1]
    return color && accessibleTextColor(color)
  }
  return (
    <ul className="year-rows">
      {rows.map((row) => {
        const key = rowKey(row)
        const isOpen = open.has(key)
        const bar = barGroup && miniBar(barGroup.values(row), largest)
        return (
          <li key={key} data-open={isOpen}>
            <button
              type="button"
              aria-expanded={isOpen}
              aria-controls={isOpen ? `${id}-${key}` : undefined}
              onClick={() => toggle(key)}
            >
              <strong className="year-rows__name">{first.render(row)}</strong>
              {bar ? (
                <span className="year-rows__bar">
                  <span style={{ width: `${bar.filled}%` }}>
                    {bar.parts.map((part, index) => (
                      <i
                        key={barGroup.labels[index]}
                        style={{ width: `${part}%`, background: barGroup.colors[index] }}
                      />
                    ))}
                  </span>
                  <small>{barGroup.formatTotal(bar.total)}</small>
                </span>
              ) : (
                <span className="year-rows__space" />
              )}
              {summary.map(({ key: column, label, cellStyle, render }) => (
                <span key={column} className="year-rows__summary">
                  <span style={cellStyle}>{render(row)}</span>
                  <small>{label}</small>
                </span>
              ))}
              <ChevronDown size={16} aria-hidden />
            </button>
            {isOpen && details.length > 0 && (
              <div id={`${id}-${key}`} className="year-rows__details">
                {groupColumns(details).map(({ heading, columns }) => (
                  <section key={heading}>
                    {heading && <h5>{heading}</h5>}
                    <dl>
                      {columns.map(({ key: column, label, cellStyle, render }) => (
                        <div key={column}>
                          <dt>{label}</dt>
                          <dd style={{ ...cellStyle, ...(colorOf(column) && { color: colorOf(column) }) }}>
                            {render(row)}
                          </dd>
                        </div>
                      ))}
                    </dl>
                  </section>
                ))}
              </div>
            )}
          </li>
        )
      })}
    </ul>
  )
}
