import type { ReactNode } from 'react'
import { useTexts } from '../../../state/language/useTexts'
import type { ToolField } from '../form/useToolForm'
import { shouldSuggest } from '../suggest'
import { OFFER_TEXTS } from './offerTexts'
import { SuggestionCallout } from './SuggestionCallout'

interface ValueOfferProps {
  /** The field that would take it. */
  field: ToolField
  /** As the field would hold it. */
  value: string
  shown: ReactNode
  label: string
  pillLabel: string
}

/** Offers a field a value from elsewhere, as long as it holds another one. Its place stays when it goes. */
export function ValueOffer({ field, value, shown, label, pillLabel }: ValueOfferProps) {
  const text = useTexts(OFFER_TEXTS)
  if (value.trim() === '') return null
  return (
    <SuggestionCallout
      label={label}
      pillLabel={pillLabel}
      value={shown}
      actionLabel={text.use}
      isTaken={!shouldSuggest(value, field.value)}
      onAction={() => field.take(value)}
    />
  )
}
