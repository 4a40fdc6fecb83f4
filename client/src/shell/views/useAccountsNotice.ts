import { useEffect, useEffectEvent } from 'react'
import { bilingual } from '../../lib/bilingual'
import { onWindowEvent } from '../../services/windowEvents'
import { useTexts } from '../../state/language/useTexts'
import { toast } from '../../state/toasts/toasts'

const TEXTS = bilingual({
  notYet: {
    en: 'Accounts aren’t open yet. What you enter stays on this device.',
    fr: 'Les comptes ne sont pas encore ouverts. Ce que vous entrez reste sur cet appareil.',
  },
})

/** Until people can sign up, whoever asks for it is told. The sign-in dialog takes this event over. */
export function useAccountsNotice() {
  const text = useTexts(TEXTS)
  const tell = useEffectEvent(() => toast.info(text.notYet))
  useEffect(() => onWindowEvent('talvo-open-auth', () => tell()), [])
}
