import type { ReactNode } from 'react'
import { useTexts } from '../../../state/language/useTexts'
import type { ToolField } from '../form/useToolForm'
import { shouldSuggest } from '../suggest'
import { OFFER_TEXTS } from './offerTexts'
import { SuggestionCallout } from './SuggestionCallout'

interface ValueOfferProps {
  /** The field that the value is for. */
  field: ToolField
  /** The value in the form in which the field would hold it. */
  value: string
  shown: ReactNode
  label: ReactNode
  pillLabel: string
}

/** Suggests a value from elsewhere, as long as the field has another one. Its room is kept when it disappears. */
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
