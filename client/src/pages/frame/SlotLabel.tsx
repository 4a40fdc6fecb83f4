import type { Bilingual } from '../../lib/bilingual'
import { useLanguage } from '../../state/language/LanguageProvider'
import './slotLabel.css'

/** As wide in one language as in the other, so that its neighbours stay where they are. */
export function SlotLabel({ label }: { label: Bilingual }) {
  const { language } = useLanguage()
  const longer = label.fr.length > label.en.length ? label.fr : label.en
  return (
    <span className="slot-label" data-room={longer}>
      {label[language]}
    </span>
  )
}
