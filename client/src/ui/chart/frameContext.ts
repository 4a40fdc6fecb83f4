import { createContext, useContext } from 'react'

export type ChartA11y = 'default' | 'namedImage' | 'hidden'

/** The symbol of a series, for the legend and the tooltip. */
export type Mark = { kind: 'dot' } | { kind: 'line'; dash?: string }
export type Marks = ReadonlyMap<string, Mark>

/** The values under the pointer, for charts that are too narrow for a tooltip card. */
export interface Readout {
  heading: string
  amounts: ReadonlyMap<string, string>
}

/** Connects a chart's tooltip, legend and ring centre. */
export interface ChartFrameContextValue {
  a11y: ChartA11y
  /** The element in which the legend is drawn; null until it exists. */
  legendSlot: HTMLElement | null
  /** The number of points along the axis. */
  dataCount: number
  marks: Marks
  publishMarks: (marks: Marks) => void
  /** Whether the tooltip's values are shown in the legend. */
  readoutMode: boolean
  setReadoutMode: (on: boolean) => void
  readout: Readout | null
  publishReadout: (readout: Readout | null) => void
  /**
   * For a ring chart: whether the tooltip card is needed, because the values don't fit into the centre. Null for other
   * charts.
   */
  ringCard: boolean | null
  setRingCard: (on: boolean | null) => void
}

export const ChartFrameContext = createContext<ChartFrameContextValue | null>(null)

export const useChartFrame = () => useContext(ChartFrameContext)
export const useChartA11y = () => useChartFrame()?.a11y ?? null

const sameEntries = <T>(
  one: ReadonlyMap<string, T>,
  other: ReadonlyMap<string, T>,
  same: (a: T, b: T) => boolean,
) =>
  one.size === other.size &&
  [...one].every(([key, value]) => other.has(key) && same(value, other.get(key) as T))

export const sameMarks = (one: Marks, other: Marks) =>
  sameEntries(
    one,
    other,
    (a, b) => a.kind === b.kind && (a.kind === 'line' && a.dash) === (b.kind === 'line' && b.dash),
  )

export const sameReadout = (one: Readout | null, other: Readout | null) =>
  one === other ||
  (one !== null &&
    other !== null &&
    one.heading === other.heading &&
    sameEntries(one.amounts, other.amounts, Object.is))
