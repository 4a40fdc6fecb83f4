import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { useTheme } from '../../state/theme/ThemeProvider'
import './chart.css'
import type { Mark } from './frameContext'
import { SeriesMark } from './SeriesMark'
import { useSpokenFigure } from './spokenFigure'
import { CHART_FONT, chartSurfaceColors } from './theme'

export interface CardRow {
  key: string
  name: ReactNode
  value: ReactNode
  color?: string
  mark?: Mark
}

const GAP_PX = 8

/** How far the card must move down if a fixed header covers the top of the chart. */
function offsetUnderHeader(card: HTMLElement): number | null {
  const parent = card.parentElement
  const chart = card.closest('[data-chart-plot]')
  if (!parent || !chart || !document.elementFromPoint) return null
  const { top } = parent.getBoundingClientRect()
  const { left, width, height } = card.getBoundingClientRect()
  let element = document.elementFromPoint(left + width / 2, top + 1)
  if (!element || chart.contains(element)) return 0
  while (element && !['sticky', 'fixed'].includes(getComputedStyle(element).position))
    element = element.parentElement
  if (!element) return 0
  const room = chart.getBoundingClientRect().bottom - (top + height)
  return Math.max(0, Math.min(room, element.getBoundingClientRect().bottom + GAP_PX - top))
}

function Rows({ rows }: { rows: readonly CardRow[] }) {
  return (
    <dl className="chart-card__rows">
      {rows.map(({ key, name, value, color, mark = { kind: 'dot' } }) => (
        <div key={key}>
          <dt>
            <span className="chart-mark-slot">
              <SeriesMark color={color} mark={mark} />
            </span>
            {name}
          </dt>
          <dd data-ph-mask="">{value}</dd>
        </div>
      ))}
    </dl>
  )
}

interface ChartTooltipCardProps {
  heading?: ReactNode
  rows: readonly CardRow[]
  footerRows?: readonly CardRow[]
  footer?: ReactNode
}

export function ChartTooltipCard({ heading, rows, footerRows, footer }: ChartTooltipCardProps) {
  const { bg, border, primary, second } = chartSurfaceColors(useTheme().theme)
  const ref = useRef<HTMLDivElement>(null)
  const [offset, setOffset] = useState(0)
  useSpokenFigure([
    heading,
    ...[...rows, ...(footerRows ?? [])].map(({ name, value }) => [name, ' ', value]),
    footer,
  ])
  // After every drawing, since the card moves with the pointer.
  // oxlint-disable-next-line react/exhaustive-deps
  useLayoutEffect(() => {
    const next = ref.current && offsetUnderHeader(ref.current)
    if (next !== null && next !== offset) setOffset(next)
  })
  return (
    <div
      ref={ref}
      className="chart-card"
      style={{
        background: bg,
        borderColor: border,
        color: primary,
        fontSize: CHART_FONT.tooltipFontSize,
        '--chart-second': second,
        transform: offset ? `translateY(${offset}px)` : undefined,
      }}
      data-chart-tooltip=""
      translate="yes"
    >
      {heading !== undefined && heading !== null && heading !== '' && (
        <p className="chart-card__heading">{heading}</p>
      )}
      <Rows rows={rows} />
      {footerRows && footerRows.length > 0 && (
        <div className="chart-card__footer">
          <Rows rows={footerRows} />
        </div>
      )}
      {footer !== undefined && (
        <div className="chart-card__footer chart-card__footer--text" data-ph-mask="words">
          {footer}
        </div>
      )}
    </div>
  )
}
