import { X } from 'lucide-react'
import { formatCurrency } from '../../lib/format'
import type { FireHandoff } from '../../state/fireHandoff/fireHandoff'
import { useLanguage } from '../../state/language/LanguageProvider'
import { passFocusOn } from '../../ui/overlay/focus'
import './drawdown.css'
import { TEXTS } from './texts'

interface HandoffBannerProps {
  handoff: FireHandoff
  /** Of the three balances, in dollars. */
  total: number
  onDismiss: () => void
}

/** What came from the retirement calculator, and how much of it still has no account. */
export function HandoffBanner({ handoff, total, onDismiss }: HandoffBannerProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { portfolioAtRetirement, retirementAge } = handoff
  const gap = Math.abs(portfolioAtRetirement - total)
  const money = (amount: number) => formatCurrency(amount, language)
  return (
    <div className="handoff-banner">
      <div data-ph-mask="">
        <p>
          <strong>{text.imported}</strong>
          {text.importedText(money(portfolioAtRetirement), retirementAge)}
        </p>
        {/* Its line stays: the amounts are typed below it. */}
        <small>{gap > 1 && text.splitGap(money(total), money(gap))}&nbsp;</small>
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
