import type { Bilingual } from '../../lib/bilingual'
import { useLanguage } from '../../state/language/LanguageProvider'
import './slotLabel.css'

/**
 * A label with room for the longer of its two languages, so that its neighbours don't move when the language changes.
 */
export function SlotLabel({ label }: { label: Bilingual }) {
  const { language } = useLanguage()
  const longer = label.fr.length > label.en.length ? label.fr : label.en
  return (
    <span className="slot-label" data-room={longer}>
      {label[language]}
    </span>
  )
}
