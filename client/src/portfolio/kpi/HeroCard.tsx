import { DataFreshnessBadge } from '../../blocks/freshness/DataFreshnessBadge'
import { FxUnpricedNote } from '../../blocks/fxNote/FxUnpricedNote'
import { formatCurrency, formatCurrencyCode, formatInCurrency, formatNumber } from '../../lib/format'
import { computeDayChange } from '../../state/dayChange/dayChange'
import { useExchangeRate } from '../../state/exchangeRates/exchangeRateContext'
import { hasForeignHoldings, holdingCurrency, toCadOrZero } from '../../state/exchangeRates/rates'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { isMarketOpen } from '../../state/portfolio/marketHours'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { pricesAreCurrent } from '../../state/portfolio/priceForViewer'
import { GlossaryTip } from '../../ui/tooltip/GlossaryTip'
import { InfoTip } from '../../ui/tooltip/InfoTip'
import { formatKpiPercent, signed } from '../figures/formats'
import { cashByCurrency, valueByCurrency } from '../figures/groupings'
import { useHoldingTotals } from '../figures/useHoldingTotals'
import { ChangeText } from './ChangeText'
import { currencyTotalsTooltip } from './currencyTooltip'
import { TEXTS } from './texts'
import { useCue } from './useCue'

function DayLine({ change }: { change: ReturnType<typeof computeDayChange> }) {
  const { t, language } = useLanguage('portfolio', 'glossary')
  const { priceViewer, lastRefreshed, lastAttemptFailed } = usePortfolio()
  const { changeCAD, baseCAD, pct, staleCount } = change
  const cue = useCue(changeCAD)
  const isCurrent = pricesAreCurrent(priceViewer, isMarketOpen())
  if (baseCAD > 0 && isCurrent && staleCount === 0) {
    const amount = signed(formatCurrency(changeCAD, language, { decimals: 2 }), changeCAD)
    return (
      <p className="kpi-delta">
        <ChangeText change={changeCAD} className={`kpi-combined${cue.className}`}>
          {amount} {t('stats.todayInline')}
          {pct !== null && ` · ${formatKpiPercent(pct, language)}`}
        </ChangeText>
        <GlossaryTip fieldKey="portfolio.todayChange" />
      </p>
    )
  }
  if (!lastRefreshed && lastAttemptFailed === null) {
    return (
      <p className="kpi-delta">
        <span className="skeleton kpi-placeholder" aria-hidden />
        <span className="visually-hidden">{t('table.freshness.updating')}</span>
      </p>
    )
  }
  if (staleCount === 0 && baseCAD <= 0) return null
  return (
    <p className="kpi-delta kpi-muted" data-ph-mask="">
      {t('holdings.priceFreshOut.title')}
      <GlossaryTip fieldKey="portfolio.todayChange" />
    </p>
  )
}

function FiguresLine({
  totalValueCad,
  totalBookCad,
}: {
  totalValueCad: number
  totalBookCad: number | null
}) {
  const { t, language } = useLanguage('portfolio')
  const text = useTexts(TEXTS)
  const { displayHoldings, displayLiabilities } = usePortfolio()
  const { rates } = useExchangeRate()
  if (totalBookCad === null) return <p className="kpi-muted">{text.investedNoBook}</p>

  const money = (amount: number) => formatCurrency(amount, language, { decimals: 2 })
  const cash = [...cashByCurrency(displayHoldings)]
  const [onlyCash] = cash
  const cashCad = cash.reduce((sum, [code, amount]) => sum + toCadOrZero(amount, code, rates), 0)
  const owed = displayLiabilities.reduce(
    (sum, { amount, currency }) => sum + toCadOrZero(amount, currency, rates),
    0,
  )
  return (
    <dl className="kpi-figures" data-ph-mask="">
      <div>
        <dt>{t('stats.fig.invested')}</dt>
        <dd>{money(totalBookCad)}</dd>
      </div>
      {onlyCash && (
        <div>
          <dt>{t('stats.cashOnHand')}</dt>
          <dd>{cash.length === 1 ? formatInCurrency(onlyCash[1], onlyCash[0], language) : money(cashCad)}</dd>
          {cash.length > 1 && (
            <dd className="kpi-muted">
              {cash.map(([code, amount]) => formatCurrencyCode(amount, code, language)).join(' · ')}
            </dd>
          )}
        </div>
      )}
      {owed > 0 && (
        <div>
          <dt>{t('stats.netValue')}</dt>
          <dd>{money(totalValueCad - owed)}</dd>
          <dd className="kpi-muted">{t('stats.toRepayCaption', { amt: money(owed) })}</dd>
        </div>
      )}
    </dl>
  )
}

/** What stands behind the total: its currencies and the rate. */
function FootLine() {
  const { language } = useLanguage()
  const text = useTexts(TEXTS)
  const { displayHoldings } = usePortfolio()
  const { rate, fallback, fetchedAt, refetchNow } = useExchangeRate()
  const sums = [...valueByCurrency(displayHoldings)]
  // Before their first answer the rates are made up, too.
  const isEstimated = (fallback || !fetchedAt) && hasForeignHoldings(displayHoldings)
  const showsRate = !isEstimated && displayHoldings.some((holding) => holdingCurrency(holding) === 'USD')
  if (sums.length < 2 && !isEstimated && !showsRate) return null
  return (
    <p className="kpi-foot" data-ph-mask="">
      {sums.length > 1 && (
        <span>{sums.map(([code, amount]) => formatCurrencyCode(amount, code, language)).join(' · ')}</span>
      )}
      {isEstimated && (
        <DataFreshnessBadge
          variant="fallback"
          compact
          label={text.estimatedRate}
          lastFetchedAt={fetchedAt}
          onRetry={refetchNow}
        />
      )}
      {showsRate && <span>1 USD = {formatNumber(rate, language, 2)} CAD</span>}
    </p>
  )
}

/** Everything that the person holds, as one figure. */
export function HeroCard() {
  const { t, language } = useLanguage('portfolio')
  const { displayHoldings, priceViewer } = usePortfolio()
  const exchange = useExchangeRate()
  const { totalValueCad, totalBookCad, unpricedCodes } = useHoldingTotals()
  const change = computeDayChange(displayHoldings, exchange.rates, priceViewer)
  const cue = useCue(totalValueCad)
  const dayCue = useCue(change.changeCAD)
  return (
    <section className={`kpi-card kpi-card--hero${cue.isPulsing || dayCue.isPulsing ? ' metric-cue' : ''}`}>
      <h2 className="kpi-label">
        {t('stats.totalValue')}
        <InfoTip text={currencyTotalsTooltip(displayHoldings, exchange, unpricedCodes, language)} />
      </h2>
      <p className={`kpi-total kpi-combined${cue.className}`} data-ph-mask="">
        {formatCurrency(totalValueCad, language, { decimals: 2 })}
      </p>
      <DayLine change={change} />
      <FiguresLine totalValueCad={totalValueCad} totalBookCad={totalBookCad} />
      <FxUnpricedNote codes={unpricedCodes} />
      <FootLine />
    </section>
  )
}
