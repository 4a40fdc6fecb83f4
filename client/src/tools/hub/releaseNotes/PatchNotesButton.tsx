import { ScrollText } from 'lucide-react'
import { useState } from 'react'
import { LazySection } from '../../../blocks/errorBoundary/LazySection'
import { onDemand } from '../../../lib/onDemand'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { Button } from '../../../ui/button/Button'
import './patchNotesButton.css'

const PatchNotesModal = onDemand(async () => (await import('./PatchNotesModal')).PatchNotesModal)

export function PatchNotesButton() {
  const { t } = useLanguage('patchNotes')
  const [open, setOpen] = useState(false)
  const name = t('patchNotes.title')
  return (
    <>
      <Button
        iconOnly
        className="patch-notes-button"
        title={name}
        aria-label={name}
        onClick={() => setOpen(true)}
      >
        <ScrollText size={18} aria-hidden />
      </Button>
      {open && (
        <LazySection heightPx={0}>
          <PatchNotesModal onClose={() => setOpen(false)} />
        </LazySection>
      )}
    </>
  )
}
