import { Area, AreaChart, ReferenceLine } from 'recharts'
import type { HistoryRange } from '../../data/wire/market'
import { formatInCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { useTheme } from '../../state/theme/ThemeProvider'
import { ChartGrid, ChartXAxis, ChartYAxis, chartMarginFor } from '../../ui/chart/axes'
import { ChartFrame } from '../../ui/chart/ChartFrame'
import { ChartTooltip } from '../../ui/chart/ChartTooltip'
import { ChartTooltipCard } from '../../ui/chart/TooltipCard'
import {
  CURRENCY_AXIS_WIDTH,
  gainColor,
  lossColor,
  mutedTextColor,
  WIDE_AXIS_WIDTH,
} from '../../ui/chart/theme'
import { useChartEntrance } from '../../ui/chart/useChartEntrance'
import { formatHistoryHeading, formatHistoryTick, isIntradayRange } from './historyDates'
import type { PriceHistory } from './history'
import { readPriceScale } from './priceScale'
import { TEXTS } from './texts'

const PRICE_HISTORY_HEIGHT = 180

interface TooltipProps {
  active?: boolean
  payload?: readonly { payload?: { date: string; price: number } }[]
  heading: (date: string) => string
  money: (price: number) => string
  colorOf: (price: number) => string
}

function PriceHistoryTooltip({ active, payload, heading, money, colorOf }: TooltipProps) {
  const text = useTexts(TEXTS)
  const point = payload?.[0]?.payload
  if (!active || !point) return null
  return (
    <ChartTooltipCard
      heading={heading(point.date)}
      rows={[{ key: 'price', name: text.price, value: money(point.price), color: colorOf(point.price) }]}
    />
  )
}

interface PriceAreaProps {
  ticker: string
  range: HistoryRange
  history: PriceHistory
  gradientId: string
}

/** Green above the baseline, red below it. */
export function PriceArea({ ticker, range, history, gradientId }: PriceAreaProps) {
  const { t, language } = useLanguage('portfolio')
  const text = useTexts(TEXTS)
  const { theme } = useTheme()
  const draw = useChartEntrance(`${ticker} ${range}`)
  const { points, changePercent, currency } = history
  const { baseline, isAgainstClose, decimals, domain, splitOffset, flat } = readPriceScale(
    history,
    isIntradayRange(range),
  )
  const [gain, loss] = [gainColor(theme), lossColor(theme)]
  const isNeutral = changePercent === null || flat
  const lineColor = isNeutral ? mutedTextColor(theme) : changePercent >= 0 ? gain : loss
  const money = (price: number) => formatInCurrency(price, currency, language)
  const colorOf = (price: number) =>
    baseline === null || isNeutral ? lineColor : price >= baseline ? gain : loss
  const baselineText = baseline === null ? '' : money(baseline)
  const split = `${splitOffset * 100}%`
  // A level line has no height for a gradient to fill: where one colour does, it takes that.
  const isOneColor = flat || splitOffset === 0 || splitOffset === 1
  const oneColor = flat ? lineColor : splitOffset === 0 ? loss : gain
  return (
    <>
      <ChartFrame height={PRICE_HISTORY_HEIGHT} a11y="default" name={text.name(ticker)}>
        <AreaChart data={points} margin={chartMarginFor('standard')}>
          <defs>
            <linearGradient id={`hist-stroke-${gradientId}`} x1="0" y1="0" x2="0" y2="1">
              <stop offset={split} stopColor={gain} />
              <stop offset={split} stopColor={loss} />
            </linearGradient>
            <linearGradient id={`hist-fill-${gradientId}`} x1="0" y1="0" x2="0" y2="1">
              <stop offset="0" stopColor={gain} stopOpacity={0.26} />
              <stop offset={split} stopColor={gain} stopOpacity={0.04} />
              <stop offset={split} stopColor={loss} stopOpacity={0.04} />
              <stop offset="1" stopColor={loss} stopOpacity={0.26} />
            </linearGradient>
          </defs>
          <ChartGrid />
          <ChartXAxis
            dataKey="date"
            format={(date) => formatHistoryTick(String(date), range, language)}
            interval={Math.max(1, Math.floor(points.length / 5))}
            minTickGap={32}
          />
          <ChartYAxis
            kind="plain"
            width={currency === 'CAD' ? CURRENCY_AXIS_WIDTH : WIDE_AXIS_WIDTH}
            format={(price) => formatInCurrency(price, currency, language, decimals)}
            domain={domain}
            baseline={baseline}
            allowDataOverflow
          />
          <ChartTooltip
            content={
              <PriceHistoryTooltip
                heading={(date) => formatHistoryHeading(date, range, language)}
                money={money}
                colorOf={colorOf}
              />
            }
          />
          {baseline !== null && (
            <ReferenceLine
              y={baseline}
              stroke={mutedTextColor(theme)}
              strokeDasharray="4 4"
              ifOverflow="extendDomain"
              label={{
                value: baselineText,
                position: 'insideTopRight',
                fontSize: 10,
                fill: mutedTextColor(theme),
              }}
            />
          )}
          <Area
            dataKey="price"
            type="linear"
            baseValue={baseline ?? undefined}
            stroke={isOneColor ? oneColor : `url(#hist-stroke-${gradientId})`}
            fill={flat ? lineColor : `url(#hist-fill-${gradientId})`}
            fillOpacity={flat ? 0.12 : 1}
            strokeWidth={1.5}
            dot={false}
            activeDot={{ r: 3 }}
            isAnimationActive={draw.active}
            {...draw.timing}
          />
        </AreaChart>
      </ChartFrame>
      {baseline !== null && (
        <p className="price-history__caption">
          {t(isAgainstClose ? 'chart.history.vsPrevClose' : 'chart.history.vsRangeStart', {
            value: baselineText,
          })}
        </p>
      )}
    </>
  )
}
