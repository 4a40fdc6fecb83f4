import { useId } from 'react'
import { useElementWidth } from '../../lib/elementSize'
import { useTheme } from '../../state/theme/ThemeProvider'
import {
  CHART_FONT,
  chartSurfaceColors,
  cursorStroke,
  gainColor,
  gridStroke,
  lossColor,
  mutedTextColor,
} from '../../ui/chart/theme'
import { ChartTooltipCard } from '../../ui/chart/TooltipCard'
import { besidePointer, plotScale, roundPrices, spacedLabels } from './plot'
import './priceHistory.css'
import type { readPriceScale } from './priceScale'
import { useActivePoint } from './useActivePoint'

export const PRICE_HISTORY_HEIGHT = 180
const BASELINE_LABEL_PX = 18

interface PricePlotProps {
  /** What is drawn, for screen readers. */
  name: string
  points: readonly { date: string; price: number }[]
  scale: ReturnType<typeof readPriceScale>
  /** Neither a gain nor a loss, so neither green nor red. */
  isNeutral: boolean
  axisWidth: number
  priceName: string
  money: (price: number, decimals?: number) => string
  tick: (date: string) => string
  heading: (date: string) => string
}

/** A line over time, green above its baseline and red below. It is too simple to load a chart library for. */
export function PricePlot(props: PricePlotProps) {
  const { name, points, scale, isNeutral, axisWidth, priceName, money, tick, heading } = props
  const { baseline, decimals, domain, splitOffset, flat } = scale
  const { theme } = useTheme()
  const id = useId().replace(/[^\w-]/g, '')
  const { ref, width } = useElementWidth()
  const card = useElementWidth()

  const area = { left: axisWidth, right: width - 10, top: 10, bottom: PRICE_HISTORY_HEIGHT - 30 }
  const { xOf, yOf, indexAt } = plotScale(area, points.length, domain)
  const { active, handlers } = useActivePoint(points.length, area, indexAt)

  const [gain, loss, muted] = [gainColor(theme), lossColor(theme), mutedTextColor(theme)]
  const colorOf = (price: number) => (isNeutral ? muted : price >= baseline ? gain : loss)
  const line = points.map(({ price }, index) => `${xOf(index)},${yOf(price)}`).join('L')
  const baselineY = yOf(baseline)
  const [highest, lowest] = [Math.max, Math.min].map((pick) =>
    yOf(pick(baseline, ...points.map(({ price }) => price))),
  )
  const gradient = { gradientUnits: 'userSpaceOnUse', x1: 0, x2: 0, y1: highest, y2: lowest } as const
  const marked = points.length === 1 ? 0 : active
  const point = marked === null ? undefined : points[marked]
  const x = xOf(marked ?? 0)
  return (
    <div ref={ref} className="price-plot">
      {width > area.left && (
        <svg
          width={width}
          height={PRICE_HISTORY_HEIGHT}
          role="application"
          aria-label={name}
          tabIndex={0}
          fontSize={CHART_FONT.tickFontSize}
          fill={chartSurfaceColors(theme).second}
          data-ph-mask=""
          {...handlers}
        >
          <defs>
            <linearGradient id={`line-${id}`} {...gradient}>
              <stop offset={splitOffset} stopColor={gain} />
              <stop offset={splitOffset} stopColor={loss} />
            </linearGradient>
            <linearGradient id={`area-${id}`} {...gradient}>
              <stop offset="0" stopColor={gain} stopOpacity={0.26} />
              <stop offset={splitOffset} stopColor={gain} stopOpacity={0.04} />
              <stop offset={splitOffset} stopColor={loss} stopOpacity={0.04} />
              <stop offset="1" stopColor={loss} stopOpacity={0.26} />
            </linearGradient>
          </defs>
          {roundPrices(domain, decimals).map((price) => (
            <g key={price}>
              <path
                d={`M${area.left},${yOf(price)}H${area.right}`}
                stroke={gridStroke(theme)}
                strokeDasharray="3 3"
              />
              <text x={area.left - 8} y={yOf(price)} dy="0.355em" textAnchor="end">
                {money(price, decimals)}
              </text>
            </g>
          ))}
          {spacedLabels(points.length, (index) => tick(points[index]?.date ?? ''), xOf).map((label) => (
            <text
              key={label.x}
              x={Math.min(label.x, width - label.width / 2)}
              y={area.bottom + 8}
              dy="0.71em"
              textAnchor="middle"
            >
              {label.text}
            </text>
          ))}
          <g className="price-plot__drawing">
            <path
              d={`M${xOf(0)},${baselineY}L${line}L${xOf(points.length - 1)},${baselineY}Z`}
              fill={flat ? muted : `url(#area-${id})`}
              fillOpacity={flat ? 0.12 : 1}
            />
            <path d={`M${line}`} fill="none" stroke={flat ? muted : `url(#line-${id})`} strokeWidth={1.5} />
          </g>
          <path d={`M${area.left},${baselineY}H${area.right}`} stroke={muted} strokeDasharray="4 4" />
          <text
            x={area.right - 5}
            y={baselineY + (baselineY + BASELINE_LABEL_PX > area.bottom ? -5 : 13)}
            fontSize={10}
            fill={muted}
            textAnchor="end"
          >
            {money(baseline)}
          </text>
          {point && (
            <>
              {active !== null && (
                <path d={`M${x},${area.top}V${area.bottom}`} stroke={cursorStroke(theme)} />
              )}
              <circle
                cx={x}
                cy={yOf(point.price)}
                r={3}
                fill={colorOf(point.price)}
                stroke="#fff"
                strokeWidth={2}
              />
            </>
          )}
        </svg>
      )}
      {point && active !== null && (
        <div
          ref={card.ref}
          className="price-plot__card"
          style={{ top: area.top, left: besidePointer(x, card.width, width) }}
        >
          <ChartTooltipCard
            heading={heading(point.date)}
            rows={[{ key: 'price', name: priceName, value: money(point.price), color: colorOf(point.price) }]}
          />
        </div>
      )}
    </div>
  )
}
