import { useMemo } from 'react'
import { Area, AreaChart, ReferenceDot, ReferenceLine } from 'recharts'
import type { PayrollExtras } from '../../engines/payroll'
import { formatCompactCurrency } from '../../lib/compactCurrency'
import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import { ChartGrid, ChartXAxis, ChartYAxis, chartMarginFor } from '../../ui/chart/axes'
import { ChartFrame } from '../../ui/chart/ChartFrame'
import { ChartLegend } from '../../ui/chart/ChartLegend'
import { ChartTooltip } from '../../ui/chart/ChartTooltip'
import { CHART_FONT, chartSurfaceColors } from '../../ui/chart/theme'
import { useActiveDotStyle, useChartEntrance } from '../../ui/chart/useChartEntrance'
import { useSeriesToggle } from '../../ui/chart/useSeriesToggle'
import '../kit/layout/layout.css'
import { PAYROLL_COLORS } from './colors'
import { LINE_TEXTS } from './lineTexts'
import {
  NEXT_THOUSAND_PARTS,
  type NextThousandPart,
  nextThousandSeries,
  salaryAxisTicks,
  salaryChartRange,
} from './nextThousand'
import { TEXTS } from './texts'

const PART_COLORS: Record<NextThousandPart, string> = {
  keep: PAYROLL_COLORS.net,
  tax: PAYROLL_COLORS.fedTax,
  pension: PAYROLL_COLORS.cpp,
  ei: PAYROLL_COLORS.ei,
  // This chart has no employer's pension plan, so its colour is free. These two can share it: no province has both.
  qpip: PAYROLL_COLORS.rpa,
  health: PAYROLL_COLORS.rpa,
  other: PAYROLL_COLORS.extra,
}
const DOLLAR_TICKS = [0, 250, 500, 750, 1_000]
/** A part that never reaches this many dollars gets no colour. */
const LEAST_DRAWN = 0.5
/** This close to either end, the label is drawn towards the middle. */
const MARKER_LABEL_EDGE = 0.15

const ANCHOR_SHIFT = { start: 4, middle: 0, end: -4 }

interface MarkerLabelProps {
  /** The position of the line, which the chart library passes. */
  viewBox?: { x?: number; y?: number }
  text: string
  anchor: keyof typeof ANCHOR_SHIFT
  color: string
}

const SalaryMarkerLabel = ({ viewBox, text, anchor, color }: MarkerLabelProps) =>
  viewBox?.x === undefined || viewBox.y === undefined ? null : (
    <text
      x={viewBox.x + ANCHOR_SHIFT[anchor]}
      y={viewBox.y - 10}
      textAnchor={anchor}
      fontSize={CHART_FONT.tickFontSize}
      fontWeight={600}
      fill={color}
      data-salary-marker-label=""
    >
      {text}
    </text>
  )

interface NextThousandPlotProps {
  /** Dollars a year. */
  salary: number
  province: string
  extras: PayrollExtras
}

/** How a raise is divided, at each salary around the person's own. */
export function NextThousandPlot({ salary, province, extras }: NextThousandPlotProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const short = LINE_TEXTS[language]
  const colors = chartSurfaceColors(useTheme().theme)
  const toggle = useSeriesToggle()
  const draw = useChartEntrance('keep')
  const keepDot = useActiveDotStyle()
  // Memoised, since it works out hundreds of pay stubs: a click in the legend must not do that again.
  const points = useMemo(() => nextThousandSeries(salary, province, extras), [salary, province, extras])
  const { lo, hi } = salaryChartRange(salary)
  const place = (salary - lo) / (hi - lo)
  const anchor = place < MARKER_LABEL_EDGE ? 'start' : place > 1 - MARKER_LABEL_EDGE ? 'end' : 'middle'
  const own = points.find(({ gross }) => gross === salary)
  const names: Record<NextThousandPart, string> = {
    keep: text.keep,
    tax: text.incomeTax,
    pension: province === 'QC' ? short.qpp : short.cpp,
    ei: short.eiShort,
    qpip: short.qpip,
    health: short.healthShort,
    other: short.other,
  }
  const shown = NEXT_THOUSAND_PARTS.filter(
    (part) => part === 'keep' || points.some((point) => Math.abs(point[part]) >= LEAST_DRAWN),
  )
  const dollars = (value: unknown) => formatCurrency(Number(value), language)
  return (
    <div>
      <div className="tool-chart-head">
        <h3>{text.nextThousand}</h3>
      </div>
      <ChartFrame height="standard" a11y="default" name={text.nextThousandName}>
        <AreaChart data={points} margin={chartMarginFor('withTopLabel')}>
          <ChartGrid />
          <ChartXAxis
            dataKey="gross"
            name={text.salary}
            type="number"
            domain={[lo, hi]}
            ticks={salaryAxisTicks({ lo, hi })}
            interval="preserveStartEnd"
            format={(value) => formatCompactCurrency(Number(value), { language })}
          />
          <ChartYAxis kind="plain" domain={[0, 1_000]} ticks={DOLLAR_TICKS} format={dollars} />
          <ChartTooltip
            hideZeroRows
            formatter={dollars}
            labelFormatter={(gross) => text.fromTo(dollars(gross), dollars(Number(gross) + 1_000))}
          />
          <ChartLegend toggle={toggle} />
          {shown.map((part) => (
            <Area
              key={part}
              type="stepAfter"
              dataKey={part}
              name={names[part]}
              stackId="raise"
              stroke={PART_COLORS[part]}
              strokeWidth={1}
              fill={PART_COLORS[part]}
              fillOpacity={part === 'keep' ? 0.55 : 0.3}
              activeDot={false}
              isAnimationActive={draw.active}
              {...draw.timing}
              {...toggle.seriesProps(part)}
            />
          ))}
          <ReferenceLine
            x={salary}
            stroke={colors.second}
            strokeWidth={1}
            strokeDasharray="4 4"
            label={<SalaryMarkerLabel text={text.yourSalary} anchor={anchor} color={colors.second} />}
          />
          {own && !toggle.isHidden('keep') && (
            <ReferenceDot x={salary} y={own.keep} {...keepDot} fill={PART_COLORS.keep} />
          )}
        </AreaChart>
      </ChartFrame>
    </div>
  )
}
