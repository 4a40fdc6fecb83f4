import { TriangleAlert } from 'lucide-react'
import { useLanguage } from '../../state/language/LanguageProvider'
import './fxNote.css'
import { fxUnpricedNote } from './fxUnpriced'

interface FxUnpricedNoteProps {
  /** The currencies without an exchange rate. */
  codes: readonly string[]
  /** Below a figure, or in a panel. */
  variant?: 'sub' | 'block'
}

/** Tells the person that a total doesn't include holdings in these currencies. */
export function FxUnpricedNote({ codes, variant = 'sub' }: FxUnpricedNoteProps) {
  const { language } = useLanguage()
  if (codes.length === 0) return null
  return (
    <p className="fx-note" data-variant={variant}>
      <TriangleAlert size={14} aria-hidden />
      {fxUnpricedNote(codes, language)}
    </p>
  )
}
