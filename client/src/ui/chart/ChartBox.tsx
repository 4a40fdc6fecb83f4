import { type CSSProperties, type KeyboardEvent, type ReactNode, useRef } from 'react'
import { TouchAwareChart } from '../panes/TouchAwareChart'
import './chart.css'
import type { ChartA11y } from './frameContext'
import { PlotContext } from './spokenFigure'

const PLOT_HEIGHTS = ['compact', 'standard', 'tall'] as const
type PlotHeight = (typeof PLOT_HEIGHTS)[number]

const isPlotHeight = (height: unknown): height is PlotHeight => PLOT_HEIGHTS.some((name) => name === height)

export interface ChartBoxProps {
  /** A name for the usual heights, or any other height. */
  height: PlotHeight | number | (string & {})
  /**
   * "default" lets people go through the values by keyboard; "namedImage" is for a chart whose figures are also beside
   * it; "hidden" is for a chart that adds nothing to them.
   */
  a11y: ChartA11y
  /** Describes what the chart shows. */
  name: string
  className?: string
  style?: CSSProperties
}

interface Contents {
  children: ReactNode
  /** Shown below the drawing. */
  below?: ReactNode
}

/**
 * The library shows the value under the pointer rather than the one that the keys reach, even if the page has only
 * scrolled below a resting pointer. So an arrow key tells the chart that the pointer has left.
 */
function leaveWithPointer({ key, target, currentTarget }: KeyboardEvent) {
  if (!key.startsWith('Arrow')) return
  const chart = (target as Element).closest('.recharts-wrapper')
  chart?.dispatchEvent(new MouseEvent('mouseout', { bubbles: true, relatedTarget: currentTarget }))
}

/** The frame around a drawing, which may be made with or without the chart library. */
export function ChartBox({
  height,
  a11y,
  name,
  className = '',
  style,
  children,
  below,
}: ChartBoxProps & Contents) {
  const plot = useRef<HTMLDivElement>(null)
  const isNamed = isPlotHeight(height)
  const plotRole =
    a11y === 'namedImage'
      ? { role: 'img', 'aria-label': name }
      : { 'aria-hidden': a11y === 'hidden' || undefined }
  return (
    <PlotContext value={plot}>
      <div className={`chart-frame ${className}`.trimEnd()} style={style} data-chart-frame={a11y}>
        <div
          ref={plot}
          className="chart-plot"
          style={isNamed ? undefined : { height }}
          data-chart-plot=""
          onKeyDownCapture={leaveWithPointer}
          // A translated text is no longer drawn in a picture.
          translate="no"
          data-chart-height={isNamed ? height : 'custom'}
          {...plotRole}
        >
          <TouchAwareChart style={{ height: '100%' }}>{children}</TouchAwareChart>
        </div>
        {below}
      </div>
    </PlotContext>
  )
}
