import { TriangleAlert } from 'lucide-react'
import { useLanguage } from '../../state/language/LanguageProvider'
import './fxNote.css'
import { fxUnpricedNote } from './fxUnpriced'

interface FxUnpricedNoteProps {
  /** Currencies without a rate. */
  codes: readonly string[]
  /** Under a figure, or in a panel. */
  variant?: 'sub' | 'block'
}

/** A holding that can't be converted isn't in the total: the person must know. */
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
