import { createContext, type DragEvent, useContext, useMemo, useState } from 'react'
import type { ColumnSettings, SectionId } from '../columns/columnSettings'

interface DropMark {
  column: SectionId
  account: string
  edge: 'before' | 'after'
}

interface ColumnDrag {
  /** On which side of the header under the pointer a dropped column would stand. */
  edgeAt: (column: SectionId, account: string) => DropMark['edge'] | undefined
  headerProps: (column: SectionId, account: string) => object
  /** For moving a column without dragging. */
  moveProps: (column: SectionId) => { place: number; count: number; onMove: (to: number) => void }
}

export const ColumnDragContext = createContext<ColumnDrag>({
  edgeAt: () => undefined,
  headerProps: () => ({}),
  moveProps: () => ({ place: 0, count: 0, onMove: () => {} }),
})
export const useColumnDrag = () => useContext(ColumnDragContext)

/** Columns are moved by dragging one header onto another. All accounts have the same order. */
export function useColumnDragState(
  { order, visibility }: ColumnSettings,
  moveSection: (moved: SectionId, target: SectionId) => void,
): ColumnDrag {
  const [dragged, setDragged] = useState<SectionId | null>(null)
  const [mark, setMark] = useState<DropMark | null>(null)
  return useMemo(() => {
    const end = () => {
      setDragged(null)
      setMark(null)
    }
    const shown = order.filter((id) => visibility[id])
    return {
      moveProps: (column) => ({
        place: shown.indexOf(column),
        count: shown.length,
        onMove: (to) => {
          const target = shown[to]
          if (target) moveSection(column, target)
        },
      }),
      edgeAt: (column, account) =>
        mark?.column === column && mark.account === account ? mark.edge : undefined,
      headerProps: (column, account) => ({
        draggable: true,
        onDragStart(event: DragEvent) {
          event.dataTransfer.setData('text/plain', column)
          event.dataTransfer.effectAllowed = 'move'
          setDragged(column)
        },
        onDragOver(event: DragEvent) {
          if (!dragged) return
          event.preventDefault()
          const edge = order.indexOf(dragged) < order.indexOf(column) ? 'after' : 'before'
          if (dragged !== column && (mark?.column !== column || mark.account !== account)) {
            setMark({ column, account, edge })
          }
        },
        onDragLeave(event: DragEvent) {
          if (!event.currentTarget.contains(event.relatedTarget as Node | null)) setMark(null)
        },
        onDrop(event: DragEvent) {
          event.preventDefault()
          if (dragged) moveSection(dragged, column)
          end()
        },
        onDragEnd: end,
      }),
    }
  }, [dragged, mark, order, visibility, moveSection])
}
