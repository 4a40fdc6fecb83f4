import { RotateCw } from 'lucide-react'
import { bilingual } from '../../lib/bilingual'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { ReloadLine } from './ReloadLine'
import type { AutoReload } from './useAutoReload'

const TEXTS = bilingual({ refresh: { en: 'Refresh', fr: 'Rafraîchir' } })

/** How old a tab's figures are, and a button for newer ones. */
export function ReloadControls({ of }: { of: Omit<AutoReload<unknown>, 'change'> }) {
  const text = useTexts(TEXTS)
  return (
    <>
      <ReloadLine of={of} />
      <Button size="sm" onClick={of.reload}>
        <RotateCw size={14} aria-hidden />
        {text.refresh}
      </Button>
    </>
  )
}
