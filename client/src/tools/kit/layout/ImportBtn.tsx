import { CornerDownLeft, X } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import { useTexts } from '../../../state/language/useTexts'
import { passFocusOn } from '../../../ui/overlay/focus'
import { OFFER_TEXTS } from '../notices/offerTexts'
import './layout.css'

interface ImportBtnProps {
  label: ReactNode
  value?: ReactNode
  onClick: () => void
  /** Only for a suggestion beside a field. While it isn't needed, and once it is dismissed, it keeps its room. */
  isOffered?: boolean
}

/** A button that suggests a value known from elsewhere. */
export function ImportBtn({ label, value, onClick, isOffered }: ImportBtnProps) {
  const text = useTexts(OFFER_TEXTS)
  const [isDismissed, setIsDismissed] = useState(false)
  if (isDismissed && isOffered === undefined) return null
  const isHidden = isDismissed || isOffered === false
  return (
    // Nothing hands the focus to a hidden one.
    <span className="import-chip" style={isHidden ? { visibility: 'hidden' } : undefined} inert={isHidden}>
      <button
        type="button"
        onClick={() => {
          passFocusOn()
          onClick()
        }}
      >
        <CornerDownLeft size={12} aria-hidden />
        {label}
        {value !== undefined && value !== null && <strong>{value}</strong>}
      </button>
      <button
        type="button"
        className="offer-dismiss"
        aria-label={text.dismissOffer}
        title={text.dismiss}
        onClick={() => {
          passFocusOn()
          setIsDismissed(true)
        }}
      >
        <X size={10} aria-hidden />
      </button>
    </span>
  )
}
