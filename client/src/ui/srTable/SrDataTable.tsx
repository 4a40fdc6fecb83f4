import type { CSSProperties, ReactNode } from 'react'

interface SrDataTableProps {
  caption: string
  columns: readonly { header: string; align?: CSSProperties['textAlign'] }[]
  /** The first cell names its row. */
  rows: readonly (readonly ReactNode[])[]
  className?: string
}

/** The figures of a chart, for anyone who can't see it. */
export function SrDataTable({ caption, columns, rows, className = 'sr-only' }: SrDataTableProps) {
  if (rows.length === 0) return null
  return (
    <table className={className}>
      <caption>{caption}</caption>
      <thead>
        <tr>
          {columns.map(({ header, align }) => (
            <th key={header} scope="col" style={{ textAlign: align }}>
              {header}
            </th>
          ))}
        </tr>
      </thead>
      <tbody>
        {rows.map(([name, ...cells], row) => (
          // Rows have no ids, so their position is the key.
          <tr key={row}>
            <th scope="row">{name}</th>
            {cells.map((cell, column) => (
              <td
                key={columns[column + 1]?.header ?? column}
                style={{ textAlign: columns[column + 1]?.align }}
              >
                {cell}
              </td>
            ))}
          </tr>
        ))}
      </tbody>
    </table>
  )
}
