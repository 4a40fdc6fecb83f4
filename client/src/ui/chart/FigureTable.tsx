import type { ReactNode } from 'react'
import { SrDataTable } from '../srTable/SrDataTable'

export interface Figures {
  columns: readonly string[]
  /** The first cell names its row. */
  rows: readonly (readonly ReactNode[])[]
}

/** Nobody listens to more; the arrow keys reach every point. */
const MOST_ROWS = 40

/** Evenly spread, with the first and the last. */
export function thinOut<T>(rows: readonly T[], most = MOST_ROWS): readonly T[] {
  if (rows.length <= most) return rows
  return Array.from({ length: most }, (_, i) => rows[Math.round((i * (rows.length - 1)) / (most - 1))] as T)
}

/** What a chart shows, for who doesn't see it. */
export const FigureTable = ({ name, columns, rows }: Figures & { name: string }) => (
  <div data-ph-mask="">
    <SrDataTable caption={name} columns={columns.map((header) => ({ header }))} rows={rows} />
  </div>
)
