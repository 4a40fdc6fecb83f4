import { formatCurrency, formatNumber, formatPercent } from '../../lib/format'
import { sendWindowEvent } from '../../services/windowEvents'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { signed } from '../figures/formats'
import { ChangeText } from '../kpi/ChangeText'
import '../kpi/kpi.css'
import './sample.css'
import {
  formatSampleDate,
  SAMPLE_ACCOUNTS,
  SAMPLE_AS_OF_DATE,
  type SampleAccount,
  type SampleHolding,
  sampleAccountRows,
  sampleAccountTotal,
  sampleDayChangePct,
  sampleTotals,
  sampleValue,
} from './sampleHoldings'
import { TEXTS } from './texts'

/** Smaller changes would read as 0.0%. */
const SHOWN_CHANGE = 0.05

const start = () => sendWindowEvent('talvo-focus-ticker-input')

function SampleRow({ holding }: { holding: SampleHolding }) {
  const { t, language } = useLanguage('portfolio')
  const { ticker, name, shares, price, isCash } = holding
  const money = (amount: number) => formatCurrency(amount, language, { decimals: 2 })
  const change = sampleDayChangePct(holding)
  const cost = money(price)
  const facts = isCash
    ? 'CAD'
    : [
        shares === 1
          ? t('table.row.sharesAtOne', { price: cost })
          : t('table.row.sharesAt', { shares: formatNumber(shares, language), price: cost }),
        name[language],
      ].join(' · ')
  return (
    <li className="sample__row">
      <strong translate={isCash ? undefined : 'no'}>{isCash ? name[language] : ticker}</strong>
      <strong>{money(sampleValue(holding))}</strong>
      <span className="sample__facts">{facts}</span>
      {change !== null && Math.abs(change) >= SHOWN_CHANGE && (
        <ChangeText change={change}>{signed(formatPercent(change, language, 1), change)}</ChangeText>
      )}
    </li>
  )
}

/** What a portfolio looks like, for visitors who have none. */
export function SamplePortfolio() {
  const { t, language } = useLanguage('portfolio')
  const text = useTexts(TEXTS)
  const { total, dayChange, dayPct } = sampleTotals()
  const money = (amount: number) => formatCurrency(amount, language, { decimals: 2 })
  return (
    <div className="sample">
      <p className="sample__lede">{text.lede}</p>
      <div className="sample__frame" role="group" aria-label={text.group}>
        <span className="sample__tab">{t('sample.tab')}</span>
        <p className="sample__note">
          {t('sample.frozen', { date: formatSampleDate(SAMPLE_AS_OF_DATE, language) })}
        </p>
        <p className="kpi-label">{text.total}</p>
        <p className="sample__total">{money(total)}</p>
        {dayPct !== null && (
          <p>
            <ChangeText change={dayChange}>
              {t('sample.thatDay', {
                amount: signed(money(dayChange), dayChange),
                pct: signed(formatPercent(dayPct, language), dayPct),
              })}
            </ChangeText>
          </p>
        )}
        {(Object.keys(SAMPLE_ACCOUNTS) as SampleAccount[]).map((account) => {
          const rows = sampleAccountRows(account)
          const accountTotal = sampleAccountTotal(account)
          const share = formatPercent((accountTotal / total) * 100, language, 1)
          return (
            <section key={account} className="sample__account">
              <header>
                <h3>{SAMPLE_ACCOUNTS[account][language]}</h3>
                <strong>{money(accountTotal)}</strong>
                <span className="sample__facts">
                  {text.holdings(rows.length)} · {t('table.row.ofTotal', { pct: share })}
                </span>
              </header>
              <ul>
                {rows.map((holding) => (
                  <SampleRow key={holding.ticker} holding={holding} />
                ))}
              </ul>
            </section>
          )
        })}
        <button
          type="button"
          className="sample__press"
          tabIndex={-1}
          aria-label={text.start}
          onClick={start}
        />
      </div>
      <Button variant="primary" onClick={start}>
        {text.start}
      </Button>
      <p className="sample__note">{t('sample.note')}</p>
    </div>
  )
}
