import { createContext, useContext } from 'react'

export type ChartA11y = 'default' | 'namedImage' | 'hidden'

/** How a series is drawn, for whoever speaks of it beside the chart. */
export type Mark = { kind: 'dot' } | { kind: 'line'; dash?: string }
export type Marks = ReadonlyMap<string, Mark>

/** The values under the pointer, where no card has room. */
export interface Readout {
  heading: string
  amounts: ReadonlyMap<string, string>
}

/** Through it a chart's tooltip, legend and ring speak with each other. */
export interface ChartFrameContextValue {
  a11y: ChartA11y
  /** Where the legend is drawn; null until it is there. */
  legendSlot: HTMLElement | null
  /** Points along the axis. */
  dataCount: number
  marks: Marks
  publishMarks: (marks: Marks) => void
  /** The tooltip writes its values into the legend. */
  readoutMode: boolean
  setReadoutMode: (on: boolean) => void
  readout: Readout | null
  publishReadout: (readout: Readout | null) => void
  /** Of a ring: its centre has no room for the readout, and the card shows it. Null for other charts. */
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
