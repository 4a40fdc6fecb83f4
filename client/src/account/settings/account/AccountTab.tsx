import { ExternalLink, LogOut, Settings } from 'lucide-react'
import { AccountAvatar } from '../../../blocks/account/AccountAvatar'
import { useSignOut } from '../../../blocks/account/useSignOut'
import { publicPageLink } from '../../../services/hosts/publicPage'
import { sendWindowEvent } from '../../../services/windowEvents'
import { useAuth } from '../../../state/auth/authContext'
import { useTexts } from '../../../state/language/useTexts'
import { Button } from '../../../ui/button/Button'
import { CopyButton } from '../../../ui/copyButton/CopyButton'
import { SettingsSection } from '../parts/SettingsSection'
import './accountTab.css'
import { NameInput } from './NameInput'
import { NewsletterSetting } from './NewsletterSetting'
import { TEXTS } from './texts'
import type { Names } from './useNames'

interface AccountTabProps {
  names: Names
  /** Opens the tab where the address is changed. */
  onOpenSecurity: () => void
  /** Closes the settings. */
  onClose: () => void
}

/** Who is signed in, what they are called, and how to sign out. */
export function AccountTab({ names, onOpenSecurity, onClose }: AccountTabProps) {
  const text = useTexts(TEXTS)
  const { profile, user, hasFeature } = useAuth()
  const signOut = useSignOut()
  const email = profile?.email ?? user?.email
  return (
    <>
      <div className="account-identity">
        <AccountAvatar size="lg" />
        <div data-ph-mask="words">
          <strong>{profile?.display_name || profile?.username || text.nobody}</strong>
          <div className="account-identity__email">
            <span title={email}>{email}</span>
            {email && <CopyButton value={email} ariaLabel={text.copyEmail} />}
            <Button variant="link" aria-label={text.changeEmail} onClick={onOpenSecurity}>
              {text.change}
            </Button>
          </div>
        </div>
      </div>
      <SettingsSection title={text.identity}>
        <NameInput name={names.displayName} label={text.displayName} autoComplete="nickname" />
        <NameInput
          name={names.username}
          label={text.username}
          clean={(typed) => typed.replaceAll('@', '')}
          autoComplete="off"
          autoCapitalize="none"
          autoCorrect="off"
          spellCheck={false}
        />
      </SettingsSection>
      <SettingsSection title={text.communications}>
        <NewsletterSetting />
      </SettingsSection>
      <div className="account-end">
        <Button variant="link" fullWidth className="account-end__sign-out" onClick={() => void signOut()}>
          <LogOut size={16} aria-hidden />
          {text.signOut}
        </Button>
        <p>
          {profile?.is_admin && hasFeature('admin_panel') && (
            <Button
              variant="link"
              title={text.admin}
              onClick={() => {
                onClose()
                sendWindowEvent('talvo-navigate', 'admin')
              }}
            >
              <Settings size={14} aria-hidden />
              Admin
            </Button>
          )}
          {(['privacy', 'terms'] as const).map((page) => (
            <a key={page} {...publicPageLink(`/${page}`)} target="_blank" rel="noopener noreferrer">
              {text[page]}
              <ExternalLink size={12} aria-hidden />
            </a>
          ))}
        </p>
      </div>
    </>
  )
}
