import { ChevronDown } from 'lucide-react'
import { useId, useState } from 'react'
import type { UpcomingPayment } from '../../engines/dividends'
import { prefersReducedMotion } from '../../lib/reducedMotion'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { useExit } from '../../ui/overlay/useExit'
import { Pill } from '../../ui/pill/Pill'
import { dividendFrequency } from '../table/DividendFrequencyBadge'
import { EXIT_MS } from './Breakdown'
import './dividends.css'
import { formatPayment } from './formatPayment'
import { TEXTS } from './texts'

const MOST_LISTED = 8

/** Which holdings pay next, the soonest first. */
export function UpcomingPayments({ payments }: { payments: readonly UpcomingPayment[] }) {
  const { language } = useLanguage()
  const text = useTexts(TEXTS)
  const [isOpen, setIsOpen] = useState(false)
  const { leaving, leave } = useExit(EXIT_MS)
  const listId = useId()
  const toggle = () => {
    if (!isOpen || prefersReducedMotion()) setIsOpen(!isOpen)
    else leave(() => setIsOpen(false))
  }
  const [next] = payments
  if (!next) return null
  const isShown = isOpen && !leaving
  return (
    <div className="dividend-upcoming">
      <button type="button" aria-expanded={isShown} aria-controls={listId} onClick={toggle}>
        {text.upcoming}
        <Pill tone="success" variant="filled">
          {text.next(text.shortMonths[next.nextMonth] ?? '')}
        </Pill>
        <ChevronDown size={16} aria-hidden />
      </button>
      <ul id={listId} className="dividend-list" data-leaving={leaving} hidden={!isOpen}>
        {isOpen &&
          payments.slice(0, MOST_LISTED).map(({ ticker, nextMonth, amount, months }) => {
            const frequency = dividendFrequency(months)
            return (
              <li key={ticker}>
                <strong translate="no">{ticker}</strong>
                <span>{text.months[nextMonth]}</span>
                <span data-ph-mask="">{formatPayment(amount, language)}</span>
                {frequency && <Pill>{text.frequencies[frequency.label]}</Pill>}
              </li>
            )
          })}
      </ul>
    </div>
  )
}
