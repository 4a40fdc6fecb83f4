import type { ReactNode } from 'react'
import { FEDERAL_LOWEST_RATE, HOME_BUYERS_AMOUNT, HOME_BUYERS_TAX_CREDIT } from '../../data/taxYear/federal'
import { UNINSURED_MIN_DOWN_RATIO } from '../../data/taxYear/homeBuying'
import { isBelowUninsuredMinimum } from '../../engines/mortgageInsurance'
import { formatCurrency, formatPercent } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { InfoTip } from '../../ui/tooltip/InfoTip'
import './mortgage.css'
import { PLANNER_TEXTS } from './plannerTexts'
import type { DownPaymentBreakdown } from './sources'

interface LineProps {
  label: string
  tip?: string
  tone?: 'success' | 'warning' | 'total'
  children?: ReactNode
}

const Line = ({ label, tip, tone, children }: LineProps) => (
  <div data-tone={tone}>
    <dt>
      {label} {tip && <InfoTip text={tip} />}
    </dt>
    <dd data-ph-mask="">{children}</dd>
  </div>
)

interface SourcesSummaryProps {
  sources: DownPaymentBreakdown
  homePrice: number
  isFirstTime: boolean
}

export function SourcesSummary({ sources, homePrice, isFirstTime }: SourcesSummaryProps) {
  const { language } = useLanguage()
  const text = PLANNER_TEXTS[language]
  const money = (amount: number) => formatCurrency(amount, language)
  const { total, ownMoney, repaidPerMonth } = sources
  const target = homePrice * UNINSURED_MIN_DOWN_RATIO
  const credit = money(HOME_BUYERS_TAX_CREDIT)
  return (
    <dl className="planner__summary">
      {repaidPerMonth > 0 && (
        <Line label={text.toRepay} tip={text.toRepayTip} tone="warning">
          {text.perMonth(money(repaidPerMonth))}
        </Line>
      )}
      <Line label={text.ownMoney}>{money(ownMoney)}</Line>
      <Line label={text.total} tone="total">
        {money(total)}
      </Line>
      {homePrice > 0 &&
        (isBelowUninsuredMinimum(Math.round(total), homePrice) ? (
          <Line label={text.target}>
            {money(total)} / {money(target)}
          </Line>
        ) : (
          <Line label={text.above20} tone="success" />
        ))}
      {isFirstTime && (
        <Line
          label={text.credit}
          tip={text.creditTip(
            formatPercent(FEDERAL_LOWEST_RATE * 100, language, 0),
            money(HOME_BUYERS_AMOUNT),
            credit,
          )}
          tone="success"
        >
          {'−\u2060'}
          {credit}
        </Line>
      )}
    </dl>
  )
}
