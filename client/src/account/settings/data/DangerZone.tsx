import { useRef } from 'react'
import { useAuth } from '../../../state/auth/authContext'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { Button } from '../../../ui/button/Button'
import { useFocusReturn } from '../../../ui/overlay/useFocusReturn'
import '../parts/section.css'
import { SettingsConfirmCard } from '../parts/SettingsConfirmCard'
import { SettingsSection } from '../parts/SettingsSection'
import { TEXTS } from './texts'
import type { AccountDeletion } from './useAccountDeletion'

interface DangerZoneProps {
  deletion: AccountDeletion
  onDeleted: () => void
}

/** The section where an account is deleted. */
export function DangerZone({ deletion, onDeleted }: DangerZoneProps) {
  const { user, profile, refreshProfile } = useAuth()
  const { language } = useLanguage()
  const text = TEXTS[language]
  const link = useRef<HTMLButtonElement>(null)
  useFocusReturn(deletion.isAsked, link)
  // The profile may not have loaded. Without an address that has to be typed, a single press would delete the account.
  const email = profile?.email ?? user?.email
  const ask = () => {
    deletion.ask()
    // The address to type may have been changed through a link that was opened on another device.
    void refreshProfile()
  }
  return (
    <SettingsSection title={text.dangerZone} tone="danger">
      {deletion.isAsked && email ? (
        <SettingsConfirmCard
          tone="danger"
          title={text.deleteTitle}
          body={text.deleteBody}
          confirmLabel={text.deleteAccount}
          fr={language === 'fr'}
          expectedConfirmation={email}
          confirmInputLabel={text.typeEmail}
          error={deletion.error}
          busy={deletion.isBusy}
          onConfirm={() => void deletion.deleteAccount(onDeleted)}
          onCancel={deletion.cancel}
        />
      ) : (
        <div>
          <Button ref={link} variant="link" className="settings-danger settings-underlined" onClick={ask}>
            {text.deleteAccount}
          </Button>
        </div>
      )}
    </SettingsSection>
  )
}
