import {
  Children,
  cloneElement,
  type CSSProperties,
  Fragment,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useCallback,
  useMemo,
  useState,
} from 'react'
import { ResponsiveContainer } from 'recharts'
import { TouchAwareChart } from '../panes/TouchAwareChart'
import './chart.css'
import {
  type ChartA11y,
  ChartFrameContext,
  type ChartFrameContextValue,
  type Marks,
  type Readout,
  sameMarks,
  sameReadout,
} from './frameContext'

const PLOT_HEIGHTS = ['compact', 'standard', 'tall'] as const
type PlotHeight = (typeof PLOT_HEIGHTS)[number]

const isPlotHeight = (height: unknown): height is PlotHeight => PLOT_HEIGHTS.some((name) => name === height)

/** What a chart element may hold; the library's own types differ from chart to chart. */
interface ChartProps {
  children?: ReactNode
  data?: readonly unknown[]
  accessibilityLayer?: boolean
  'aria-label'?: string
}

/** By the names that the library gives them: to import them all would load those that a page doesn't draw. */
const SERIES = ['Line', 'Bar', 'Area', 'Scatter']

const nameOf = (type: unknown) => (type as { displayName?: string }).displayName ?? ''

function seriesKeys(children: ReactNode): string[] {
  return Children.toArray(children).flatMap((child) => {
    if (!isValidElement<{ children?: ReactNode; dataKey?: unknown }>(child)) return []
    if (child.type === Fragment) return seriesKeys(child.props.children)
    return SERIES.includes(nameOf(child.type)) ? [String(child.props.dataKey)] : []
  })
}

interface ChartFrameProps {
  /** A name for the usual heights, or any other height. */
  height: PlotHeight | number | (string & {})
  /**
   * "default" lets the keyboard walk through the values; "namedImage" is for a chart whose figures stand beside it;
   * "hidden" for one that adds nothing to them.
   */
  a11y: ChartA11y
  /** Says what the chart shows. */
  name: string
  className?: string
  style?: CSSProperties
  children: ReactElement
}

function useFrameState(a11y: ChartA11y, dataCount: number) {
  const [legendSlot, setLegendSlot] = useState<HTMLElement | null>(null)
  const [marks, setMarks] = useState<Marks>(new Map())
  const [readoutMode, setReadoutMode] = useState(false)
  const [readout, setReadout] = useState<Readout | null>(null)
  const [ringCard, setRingCard] = useState<boolean | null>(null)
  // The tooltip publishes after every move of the pointer: what is the same draws nothing.
  const publishMarks = useCallback(
    (next: Marks) => setMarks((current) => (sameMarks(current, next) ? current : next)),
    [],
  )
  const publishReadout = useCallback(
    (next: Readout | null) => setReadout((current) => (sameReadout(current, next) ? current : next)),
    [],
  )
  const value = useMemo<ChartFrameContextValue>(
    () => ({
      a11y,
      legendSlot,
      dataCount,
      marks,
      publishMarks,
      readoutMode,
      setReadoutMode,
      readout,
      publishReadout,
      ringCard,
      setRingCard,
    }),
    [a11y, legendSlot, dataCount, marks, publishMarks, readoutMode, readout, publishReadout, ringCard],
  )
  return { value, setLegendSlot }
}

/** Gives a chart its size, its name and a place for its legend. */
export function ChartFrame({ height, a11y, name, className = '', style, children }: ChartFrameProps) {
  const chart = children as ReactElement<ChartProps>
  const { value, setLegendSlot } = useFrameState(a11y, chart.props.data?.length ?? 0)
  // The same element at every drawing: what the tooltip publishes must not draw the whole chart again.
  const drawnChart = useMemo(
    () => (
      <TouchAwareChart style={{ height: '100%' }}>
        <ResponsiveContainer width="100%" height="100%">
          {cloneElement(chart, {
            // With other series it is another chart: their places in the library's memory don't match.
            key: `${chart.key ?? ''}\n${seriesKeys(chart.props.children).join('\n')}`,
            accessibilityLayer: a11y === 'default',
            'aria-label': a11y === 'default' ? name : undefined,
          })}
        </ResponsiveContainer>
      </TouchAwareChart>
    ),
    [chart, a11y, name],
  )
  const isNamed = isPlotHeight(height)
  const plotRole =
    a11y === 'namedImage'
      ? { role: 'img', 'aria-label': name }
      : { 'aria-hidden': a11y === 'hidden' || undefined }
  return (
    <ChartFrameContext value={value}>
      <div className={`chart-frame ${className}`.trimEnd()} style={style} data-chart-frame={a11y}>
        <div
          className="chart-plot"
          style={isNamed ? undefined : { height }}
          data-chart-plot=""
          data-chart-height={isNamed ? height : 'custom'}
          {...plotRole}
        >
          {drawnChart}
        </div>
        <div ref={setLegendSlot} data-chart-legend-slot="" />
      </div>
    </ChartFrameContext>
  )
}
