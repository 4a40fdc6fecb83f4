import { X } from 'lucide-react'
import { formatCurrency } from '../../lib/format'
import type { FireHandoff } from '../../state/fireHandoff/fireHandoff'
import { useLanguage } from '../../state/language/LanguageProvider'
import { passFocusOn } from '../../ui/overlay/focus'
import './drawdown.css'
import { TEXTS } from './texts'

interface HandoffBannerProps {
  handoff: FireHandoff
  /** The sum of the three balances, in dollars. */
  total: number
  onDismiss: () => void
}

/** Shows the amount that came from the retirement calculator, and how much of it isn't in an account yet. */
export function HandoffBanner({ handoff, total, onDismiss }: HandoffBannerProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { portfolioAtRetirement, retirementAge } = handoff
  const gap = Math.abs(portfolioAtRetirement - total)
  const money = (amount: number) => formatCurrency(amount, language)
  return (
    <div className="handoff-banner">
      <div data-ph-mask="words">
        <p>
          <strong>{text.imported}</strong>
          {text.importedText(money(portfolioAtRetirement), retirementAge)}
        </p>
        {/* The empty line stays, so that the fields below don't move while amounts are typed. */}
        <small>{gap > 1 ? text.splitGap(money(total), money(gap)) : '\u00a0'}</small>
      </div>
      <button
        type="button"
        aria-label={text.dismissBanner}
        title={text.dismissBanner}
        onClick={() => {
          passFocusOn()
          onDismiss()
        }}
      >
        <X size={16} aria-hidden />
      </button>
    </div>
  )
}
