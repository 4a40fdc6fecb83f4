import type { ComponentProps, ReactNode } from 'react'
import '../../ui/surface/surface.css'
import './adminTable.css'

interface AdminTableProps extends ComponentProps<'table'> {
  /** Names it for those who don't see it, and tells them that it scrolls. */
  label: string
}

/**
 * Wide tables scroll sideways in their own frame, by keyboard too. What they tell of people stays out of recordings.
 * `aria-busy` dims one while its rows are asked for again.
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
