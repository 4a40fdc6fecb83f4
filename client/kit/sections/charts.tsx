/*
 * Draws line, donut, bar and area charts from fixed data, along with two unavailable states.
 * Colours are worked out from the current theme on each render, and amounts in the line chart's
 * tooltip and the donuts are formatted in the current language. The donuts hand the same rows to a
 * data table, so the picture and the table agree. A button narrows the line chart to the width of
 * a phone.
 */
import { useState } from 'react'
import { Area, AreaChart, Bar, BarChart, Line, LineChart, PieChart } from 'recharts'
import { formatCurrency } from '../../src/lib/format'
import { useColorblindCues } from '../../src/state/colorCues/ColorblindCuesProvider'
import { useLanguage } from '../../src/state/language/LanguageProvider'
import { useTheme } from '../../src/state/theme/ThemeProvider'
import { Button } from '../../src/ui/button/Button'
import { ChartGrid, ChartXAxis, ChartYAxis, chartMarginFor } from '../../src/ui/chart/axes'
import { ChartFrame } from '../../src/ui/chart/ChartFrame'
import { ChartLegend } from '../../src/ui/chart/ChartLegend'
import { ChartDatumTooltip, ChartTooltip } from '../../src/ui/chart/ChartTooltip'
import { dashFor } from '../../src/ui/chart/cues'
import { DonutRing } from '../../src/ui/chart/DonutRing'
import { chartPalette, chartPalette6, twoSeriesColors } from '../../src/ui/chart/theme'
import { useActiveDotStyle, useChartEntrance } from '../../src/ui/chart/useChartEntrance'
import { useSeriesToggle } from '../../src/ui/chart/useSeriesToggle'
import { SrDataTable } from '../../src/ui/srTable/SrDataTable'
import { UnavailableState } from '../../src/ui/unavailable/UnavailableState'

/**
 * Yearly growth factors, so 1.05 means 5% a year. The names are also the data keys of the points
 * and the lines, and their order picks the colour and the dash.
 */
const RATES = { Low: 1.03, Middle: 1.05, High: 1.07 }
/**
 * Twenty points a year, from year 0 to 24.95. Each point has the year plus one amount per rate: at
 * index 20 the year is 1, and the amounts are about 10,300, 10,500 and 10,700.
 */
const YEARS = Array.from({ length: 500 }, (_, year) => ({
  year: year / 20,
  ...Object.fromEntries(Object.entries(RATES).map(([name, rate]) => [name, 10_000 * rate ** (year / 20)])),
}))
/**
 * Paid rises from 120 to 225 while owed falls from 300 to 120, so the two cross between February
 * and March.
 */
const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr'].map((month, i) => ({
  month,
  paid: 120 + i * 35,
  owed: 300 - i * 60,
}))
/**
 * The sizes are far apart on purpose of display: cash is about 0.5% of the total, and one long
 * name goes with one long amount.
 */
const SHARES = [
  ['Canadian equity', 42_500],
  ['Cash', 7_500],
  ['United States equity funds', 1_234_567.89],
  ['Bonds', 140_000],
] as const

/**
 * The name of a rate links its line to the legend, since it is both the `dataKey` and the argument
 * of `seriesProps`. Those props are spread last, so they win over the ones set before them.
 */
function Growth() {
  const { theme } = useTheme()
  const { language } = useLanguage()
  const { colorblindCues } = useColorblindCues()
  const toggle = useSeriesToggle()
  const draw = useChartEntrance('growth')
  const activeDot = useActiveDotStyle()
  return (
    <ChartFrame height="standard" a11y="default" name="Growth at three rates">
      <LineChart data={YEARS} margin={chartMarginFor('standard')}>
        <ChartGrid />
        <ChartXAxis dataKey="year" type="number" domain={['dataMin', 'dataMax']} period="yearIndex" />
        <ChartYAxis kind="currency" />
        <ChartTooltip formatter={(value) => formatCurrency(Number(value), language)} />
        <ChartLegend toggle={toggle} />
        {Object.keys(RATES).map((name, i) => (
          <Line
            key={name}
            dataKey={name}
            stroke={chartPalette6(theme)[i]}
            strokeWidth={2}
            strokeDasharray={dashFor(i, colorblindCues)}
            dot={false}
            activeDot={activeDot}
            isAnimationActive={draw.active}
            {...draw.timing}
            {...toggle.seriesProps(name)}
          />
        ))}
      </LineChart>
    </ChartFrame>
  )
}

/**
 * Drawn twice on the page, as large and as compact, with the same data.
 */
function Shares({ size }: { size: 'compact' | 'large' }) {
  const { theme } = useTheme()
  const { language } = useLanguage()
  // The size is passed as the name of the entrance, so the two donuts use different names.
  const draw = useChartEntrance(size)
  const money = (value: number) => formatCurrency(value, language, { decimals: 2 })
  // Colours go by position in the theme's palette. An empty string stands in if the palette is
  // shorter than the list.
  const data = SHARES.map(([name, value], i) => ({ name, value, color: chartPalette(theme)[i] ?? '' }))
  return (
    <div style={{ flex: '1 1 280px' }}>
      <ChartFrame height={size === 'large' ? 240 : 190} a11y="namedImage" name={`Shares, ${size}`}>
        <PieChart>
          <DonutRing data={data} size={size} format={money} draw={draw} />
          <ChartTooltip content={<ChartDatumTooltip format={money} />} />
          <ChartLegend slices />
        </PieChart>
      </ChartFrame>
      <SrDataTable
        caption={`Shares, ${size}`}
        columns={[{ header: 'Class' }, { header: 'Value', align: 'right' }]}
        rows={data.map(({ name, value }) => [name, money(value)])}
      />
    </div>
  )
}

function Charts() {
  const { theme } = useTheme()
  // The bars use both colours, and the area chart below reuses the one for paid.
  const [paid, owed] = twoSeriesColors(theme)
  // Only the style of the wrapping div depends on this. The element itself stays, so React keeps
  // the line chart mounted and its state survives the switch between widths.
  const [isNarrow, setIsNarrow] = useState(false)
  return (
    <>
      <Button size="sm" onClick={() => setIsNarrow(!isNarrow)}>
        {isNarrow ? 'Full width' : 'As on a phone'}
      </Button>
      <div style={isNarrow ? { width: 360 } : undefined}>
        <Growth />
      </div>
      <div className="kit-row">
        <Shares size="large" />
        <Shares size="compact" />
      </div>
      <ChartFrame height="compact" a11y="default" name="Paid and owed">
        <BarChart data={MONTHS} margin={chartMarginFor('standard')}>
          <ChartGrid />
          <ChartXAxis dataKey="month" />
          <ChartYAxis kind="currency" />
          <ChartTooltip />
          <ChartLegend />
          <Bar dataKey="paid" name="Paid" fill={paid} />
          <Bar dataKey="owed" name="Owed" fill={owed} />
        </BarChart>
      </ChartFrame>
      <ChartFrame height={120} a11y="hidden" name="">
        <AreaChart data={MONTHS} margin={chartMarginFor('standard')}>
          <Area dataKey="paid" stroke={paid} fill={paid} fillOpacity={0.12} />
        </AreaChart>
      </ChartFrame>
      <UnavailableState messageFr="Nous revenons." eta="2027-01-02T15:00:00Z" />
      <UnavailableState compact />
    </>
  )
}

/**
 * Order 50 puts the charts after the number fields at 40 and before the calculators at 80.
 */
export const section = { title: 'Charts', order: 50, Section: Charts }
