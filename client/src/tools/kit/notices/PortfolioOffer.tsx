import { formatCurrency } from '../../../lib/format'
import { useLanguage } from '../../../state/language/LanguageProvider'
import type { ToolField } from '../form/useToolForm'
import { useOpenPortfolioName, usePortfolioAmount } from '../portfolioAmounts'
import './notices.css'
import { ValueOffer } from './ValueOffer'

interface PortfolioOfferProps {
  field: ToolField
  label: string
  pillLabel: string
}

/** Suggests what the open portfolio is worth. If there are others, it is named. */
export function PortfolioOffer({ field, label, pillLabel }: PortfolioOfferProps) {
  const { language } = useLanguage()
  const amount = Math.round(usePortfolioAmount()())
  const name = useOpenPortfolioName()
  return (
    <ValueOffer
      field={field}
      value={amount > 0 ? String(amount) : ''}
      shown={<span data-ph-mask="">{formatCurrency(amount, language)}</span>}
      label={
        name === null ? (
          label
        ) : (
          <>
            <span className="suggestion__name">{name}</span>
            {`\u00a0— ${label}`}
          </>
        )
      }
      pillLabel={name ?? pillLabel}
    />
  )
}
