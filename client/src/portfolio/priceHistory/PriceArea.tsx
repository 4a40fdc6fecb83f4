import type { HistoryRange } from '../../data/wire/market'
import { formatInCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { ChartBox } from '../../ui/chart/ChartBox'
import { FigureTable, thinOut } from '../../ui/chart/FigureTable'
import { CURRENCY_AXIS_WIDTH, WIDE_AXIS_WIDTH } from '../../ui/chart/theme'
import type { PriceHistory } from './history'
import { formatHistoryHeading, formatHistoryTick, isIntradayRange } from './historyDates'
import './priceHistory.css'
import { PRICE_HISTORY_HEIGHT, PricePlot } from './PricePlot'
import { readPriceScale } from './priceScale'
import { TEXTS } from './texts'

interface PriceAreaProps {
  ticker: string
  range: HistoryRange
  history: PriceHistory
}

/** The price over time, and a line that says what it is compared to. */
export function PriceArea({ ticker, range, history }: PriceAreaProps) {
  const { t, language } = useLanguage('portfolio')
  const text = useTexts(TEXTS)
  const { points, changePercent, currency } = history
  const isIntraday = isIntradayRange(range)
  const scale = readPriceScale(history, isIntraday)
  const name = text.name(ticker)
  const money = (price: number, decimals = 2) => formatInCurrency(price, currency, language, decimals)
  const heading = (date: string) => formatHistoryHeading(date, range, language)
  return (
    <>
      <ChartBox
        height={PRICE_HISTORY_HEIGHT}
        a11y="default"
        name={name}
        below={
          <FigureTable
            name={name}
            columns={[isIntraday ? text.time : text.date, text.price]}
            rows={thinOut(points).map(({ date, price }) => [heading(date), money(price)])}
          />
        }
      >
        <PricePlot
          name={name}
          points={points}
          scale={scale}
          isNeutral={changePercent === null || scale.flat}
          axisWidth={currency === 'CAD' ? CURRENCY_AXIS_WIDTH : WIDE_AXIS_WIDTH}
          priceName={text.price}
          money={money}
          tick={(date) => formatHistoryTick(date, range, language)}
          heading={heading}
        />
      </ChartBox>
      <p className="price-history__caption">
        {t(scale.isAgainstClose ? 'chart.history.vsPrevClose' : 'chart.history.vsRangeStart', {
          value: money(scale.baseline),
        })}
      </p>
    </>
  )
}
