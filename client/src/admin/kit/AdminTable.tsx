import type { ComponentProps, ReactNode } from 'react'
import '../../ui/surface/surface.css'
import './adminTable.css'

interface AdminTableProps extends ComponentProps<'table'> {
  /** The accessible name of the table, which is also read for the area that scrolls. */
  label: string
}

/**
 * Wide tables scroll sideways in their own frame, by keyboard too. Their content is masked in recordings, since it is
 * about people. `aria-busy` dims a table while its rows are loading again.
 */
export const AdminTable = ({ label, className = '', ...table }: AdminTableProps) => (
  <div
    className="surface-flat admin-table-frame"
    role="region"
    aria-label={label}
    tabIndex={0}
    data-ph-mask=""
  >
    <table {...table} className={`admin-table ${className}`.trimEnd()} />
  </div>
)

interface TableHeadProps {
  headers: readonly string[]
  /** What stands after them, over a column without a name. */
  children?: ReactNode
}

export const TableHead = ({ headers, children }: TableHeadProps) => (
  <thead>
    <tr>
      {headers.map((header) => (
        <th key={header} scope="col">
          {header}
        </th>
      ))}
      {children}
    </tr>
  </thead>
)
