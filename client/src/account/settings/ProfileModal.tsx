import { useState } from 'react'
import { useLanguage } from '../../state/language/LanguageProvider'
import { Dialog } from '../../ui/dialog/Dialog'
import { AccountTab } from './account/AccountTab'
import { PreferencesTab } from './preferences/PreferencesTab'
import { SecurityTab } from './security/SecurityTab'
import { useSecurity } from './security/useSecurity'

interface ProfileModalProps {
  /** 0 account, 1 preferences, 2 security. Anything else opens the first. */
  initialTab?: number
  onClose: () => void
}

/** The settings of whoever is signed in. */
export function ProfileModal({ initialTab, onClose }: ProfileModalProps) {
  const { language } = useLanguage()
  const [tab, setTab] = useState(initialTab === 1 || initialTab === 2 ? initialTab : 0)
  const security = useSecurity(tab === 2)
  return (
    <Dialog open onClose={onClose} size="wide" title={language === 'fr' ? 'Paramètres' : 'Settings'}>
      {(close) => (
        <>
          {tab === 0 && <AccountTab onOpenSecurity={() => setTab(2)} onClose={close} />}
          {tab === 1 && <PreferencesTab />}
          {tab === 2 && <SecurityTab security={security} onClose={close} />}
        </>
      )}
    </Dialog>
  )
}
