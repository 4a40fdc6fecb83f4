import { useLayoutEffect, useRef, useState } from 'react'
import { observeSize } from '../../lib/elementSize'

const READOUT_COLUMN_GAP_PX = 24
/** Pixels beside a name: padding of the item, symbol, gap, padding, and the gap before the amount. */
const AROUND_NAME_PX = 4 + 16 + 6 + 4 + 12

/** Whether a name and its amount fit on one line. This is measured on a hidden copy in the legend's own font. */
export function useReadoutLayout(names: readonly string[]) {
  const gridRef = useRef<HTMLDivElement>(null)
  const measureRef = useRef<HTMLDivElement>(null)
  const [oneLine, setOneLine] = useState(false)
  const key = names.join('\n')

  useLayoutEffect(() => {
    const grid = gridRef.current
    const measure = measureRef.current
    if (!grid || !measure) return
    const decide = () => {
      const widths = [...measure.children].map((child) => child.getBoundingClientRect().width)
      const amount = widths.pop() ?? 0
      const name = Math.max(0, ...widths)
      const column = (grid.clientWidth - READOUT_COLUMN_GAP_PX) / 2
      setOneLine(name > 0 && amount > 0 && AROUND_NAME_PX + name + amount <= column)
    }
    decide()
    const stops = [grid, measure].map((element) => observeSize(element, decide))
    return () => stops.forEach((stop) => stop())
  }, [key])
  return { gridRef, measureRef, oneLine }
}
