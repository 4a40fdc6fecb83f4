import { cloneElement, type ReactElement, type ReactNode, useEffect } from 'react'
import {
  Tooltip,
  type TooltipContentProps,
  type TooltipPayload,
  type TooltipProps,
  usePlotArea,
} from 'recharts'
import { useTheme } from '../../state/theme/ThemeProvider'
import { useChartFrame } from './frameContext'
import { tooltipEntryMark } from './marks'
import { useSpokenFigure } from './spokenFigure'
import { ChartTooltipCard } from './TooltipCard'
import { cursorFill, cursorStroke } from './theme'
import { buildTooltipRows, textOf } from './tooltipRows'

/** In a narrower plot, the tooltip's card would cover the values that it describes. */
export const NARROW_PLOT_WIDTH = 520
const POINTER_GAP_PX = 12

interface CursorProps {
  points?: readonly { x: number; y: number }[]
  x?: number
  y?: number
  width?: number
  height?: number
}

/** Marks the position of the pointer: a line in a line chart, a band behind a bar. */
export function ChartCursor({ points, x, y, width, height }: CursorProps) {
  const { theme } = useTheme()
  const [from, to] = points ?? []
  if (from && to) {
    return (
      <line
        x1={from.x}
        y1={from.y}
        x2={to.x}
        y2={to.y}
        stroke={cursorStroke(theme)}
        strokeWidth="1"
        pointerEvents="none"
        data-chart-cursor="line"
      />
    )
  }
  if (width === undefined || height === undefined) return null
  return (
    <rect
      x={x}
      y={y}
      width={width}
      height={height}
      fill={cursorFill(theme)}
      pointerEvents="none"
      data-chart-cursor="band"
    />
  )
}

type Footer = (entries: TooltipPayload) => ReactNode

interface ContentProps {
  hideZeroRows?: boolean
  footer?: Footer
}

const withUnit = (value: ReactNode, unit: ReactNode) => (
  <>
    {value}
    {unit}
  </>
)

function FloatingCard({ hideZeroRows, footer, ...tooltip }: ContentProps & TooltipContentProps) {
  const frame = useChartFrame()
  const built = buildTooltipRows(tooltip, { hideZeroRows })
  if (!built) return null
  const { heading, rows } = built
  const footerContent = footer?.(tooltip.payload)
  return (
    <ChartTooltipCard
      heading={heading}
      rows={rows.map(({ key, dataKey, name, value, entry }) => {
        const own = (entry.payload as { color?: unknown } | undefined)?.color
        return {
          key,
          name,
          value: withUnit(value, entry.unit),
          color: rows.length === 1 && typeof own === 'string' && own ? own : (entry.color ?? 'currentColor'),
          mark: frame?.marks.get(dataKey) ?? tooltipEntryMark(entry),
        }
      })}
      footer={
        footerContent === null || footerContent === false || footerContent === '' ? undefined : footerContent
      }
    />
  )
}

/** Draws nothing. It passes the values to the legend, also zeros, since every series has its place there. */
function ReadoutPublisher(tooltip: TooltipContentProps) {
  const publish = useChartFrame()?.publishReadout
  const built = buildTooltipRows(tooltip)
  useEffect(() => {
    publish?.(
      built && {
        heading: textOf(built.heading),
        amounts: new Map(
          built.rows.map(({ dataKey, value, entry }) => [dataKey, textOf(value) + textOf(entry.unit)]),
        ),
      },
    )
  })
  useEffect(() => () => publish?.(null), [publish])
  useSpokenFigure([
    built?.heading,
    ...(built?.rows ?? []).map(({ name, value, entry }) => [name, ' ', value, entry.unit]),
  ])
  return null
}

interface SwitchProps extends Partial<TooltipContentProps>, ContentProps {
  isReadout: boolean
  custom?: ReactElement
}

/**
 * Must be used as an element, to which the library passes its values. It would take a function for a new component at
 * every move.
 */
function TooltipContent({ isReadout, custom, ...given }: SwitchProps) {
  const frame = useChartFrame()
  const tooltip = given as ContentProps & TooltipContentProps
  // A ring chart shows the name and value of the slice in its centre if there is room.
  if (frame?.ringCard === false) return null
  if (isReadout) return <ReadoutPublisher {...tooltip} />
  return custom ? cloneElement(custom, tooltip) : <FloatingCard {...tooltip} />
}

interface ChartTooltipProps extends Omit<TooltipProps, 'content'>, ContentProps {
  /** The chart's categories are below each other. */
  rows?: boolean
  content?: ReactElement
  /** In a narrow plot, show the values in the legend even if `content` has its own card. */
  contentGivesWay?: boolean
}

/** Put inside a chart. */
export function ChartTooltip({
  rows = false,
  content,
  contentGivesWay = !content,
  hideZeroRows,
  footer,
  ...options
}: ChartTooltipProps) {
  const frame = useChartFrame()
  const plot = usePlotArea()
  const isReadout =
    contentGivesWay &&
    plot !== undefined &&
    plot.width < NARROW_PLOT_WIDTH &&
    frame !== null &&
    frame.marks.size > 0

  const setReadoutMode = frame?.setReadoutMode
  useEffect(() => {
    setReadoutMode?.(isReadout)
    return () => setReadoutMode?.(false)
  }, [setReadoutMode, isReadout])

  const followsRows = rows && plot !== undefined && frame !== null && frame.dataCount > 0
  const place = followsRows
    ? { offset: { x: POINTER_GAP_PX, y: plot.height / frame.dataCount / 2 } }
    : { position: { y: plot?.y ?? 0 }, offset: POINTER_GAP_PX }

  return (
    <Tooltip
      {...place}
      itemSorter={() => 0}
      isAnimationActive={false}
      cursor={<ChartCursor />}
      {...options}
      content={
        <TooltipContent isReadout={isReadout} custom={content} hideZeroRows={hideZeroRows} footer={footer} />
      }
    />
  )
}

interface DatumTooltipProps extends Partial<Pick<TooltipContentProps, 'active' | 'payload'>> {
  format: (value: number) => ReactNode
}

/** For charts with one value for each item: rings, and horizontal bars. */
export function ChartDatumTooltip({ active, payload, format }: DatumTooltipProps) {
  const datum = payload?.[0]?.payload as { name: string; value: number; color?: string } | undefined
  if (!active || !datum) return null
  return (
    <ChartTooltipCard
      rows={[{ key: datum.name, name: datum.name, value: format(datum.value), color: datum.color }]}
    />
  )
}
