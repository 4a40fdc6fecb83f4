import { X } from 'lucide-react'
import { useEffect, useEffectEvent, useState } from 'react'
import { type DividendPayer, dividendBreakdown } from '../../engines/dividends'
import { formatCurrency } from '../../lib/format'
import { prefersReducedMotion } from '../../lib/reducedMotion'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { announce } from '../../ui/announce/announce'
import { Button } from '../../ui/button/Button'
import { passFocusOn } from '../../ui/overlay/focus'
import { useExit } from '../../ui/overlay/useExit'
import './dividends.css'
import { formatPayment } from './formatPayment'
import { TEXTS } from './texts'
import type { Period } from './views'

const PREVIEW_ROWS = 5
export const EXIT_MS = 180

interface BreakdownProps {
  period: Period
  payers: readonly DividendPayer[]
  onClose: () => void
}

/** How much each holding pays in the period that was picked. */
export function Breakdown({ period, payers, onClose }: BreakdownProps) {
  const { language } = useLanguage()
  const text = useTexts(TEXTS)
  const [isExpanded, setIsExpanded] = useState(false)
  const { leaving, leave } = useExit(EXIT_MS)
  const { payments, total } = dividendBreakdown(payers, period.months)
  const hiddenCount = payments.length - PREVIEW_ROWS
  const say = useEffectEvent(() =>
    announce(`${period.title}, ${formatCurrency(total, language)}, ${text.holdings(payments.length)}`),
  )
  useEffect(() => say(), [])
  const close = () => {
    passFocusOn()
    if (prefersReducedMotion()) onClose()
    else leave(onClose)
  }
  return (
    <section className="dividend-breakdown" aria-label={period.title} data-leaving={leaving} inert={leaving}>
      <header>
        <h3>{period.title}</h3>
        <strong className="dividend-breakdown__total" data-ph-mask="">
          {formatCurrency(total, language)}
        </strong>
        <span>{text.holdings(payments.length)}</span>
        <Button size="sm" iconOnly aria-label={text.close} onClick={close}>
          <X size={16} aria-hidden />
        </Button>
      </header>
      <ul className="dividend-list">
        {payments.slice(0, isExpanded ? undefined : PREVIEW_ROWS).map(({ ticker, amount }) => (
          <li key={ticker}>
            <strong translate="no">{ticker}</strong>
            <span data-ph-mask="">{formatPayment(amount, language)}</span>
          </li>
        ))}
      </ul>
      {hiddenCount > 0 && (
        <Button size="sm" aria-expanded={isExpanded} onClick={() => setIsExpanded(!isExpanded)}>
          {isExpanded ? text.less : text.more(hiddenCount)}
        </Button>
      )}
    </section>
  )
}
