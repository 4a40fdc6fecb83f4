import type { CSSProperties, ReactNode } from 'react'

export interface YearTableColumn<R> {
  key: string
  label: ReactNode
  /** The first column is aligned left, the others right, unless this says otherwise. */
  align?: 'left' | 'right'
  /** The heading of the column's group in an open row. */
  group?: string
  cellStyle?: CSSProperties
  render: (row: R) => ReactNode
}

/** Amounts that are shown beside each row as the parts of a small bar. */
export interface YearTableBarGroup<R> {
  values: (row: R) => readonly number[]
  colors: readonly string[]
  labels: readonly string[]
  /** The columns with the same amounts: in an open row, they have the colours of the bar. */
  keys?: readonly string[]
  formatTotal: (total: number) => string
}

const sumOf = (amounts: readonly number[]) => amounts.reduce((sum, amount) => sum + amount, 0)

/** The parts of a row's bar, in percent, against the largest row of the table. */
export function miniBar(amounts: readonly number[], largestTotal: number) {
  const total = sumOf(amounts)
  return {
    total,
    filled: largestTotal > 0 ? (total / largestTotal) * 100 : 0,
    parts: amounts.map((amount) => (amount > 0 ? (amount / (total || 1)) * 100 : 0)),
  }
}

export const largestTotal = <R>(rows: readonly R[], { values }: YearTableBarGroup<R>) =>
  Math.max(0, ...rows.map((row) => sumOf(values(row))))

/** Columns by their heading, in the order in which the headings appear. */
export function groupColumns<R>(columns: readonly YearTableColumn<R>[]) {
  const headings = [...new Set(columns.map(({ group = '' }) => group))]
  return headings.map((heading) => ({
    heading,
    columns: columns.filter(({ group = '' }) => group === heading),
  }))
}
