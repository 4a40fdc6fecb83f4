import { LogIn } from 'lucide-react'
import { AccountAvatar } from '../../blocks/account/AccountAvatar'
import { AccountMenu, useAccountName } from '../../blocks/account/AccountMenu'
import { AUTH_SERVICE } from '../../data/buildSettings'
import { bilingual } from '../../lib/bilingual'
import { useAuth } from '../../state/auth/authContext'
import { openAuth } from '../../state/auth/authDialog'
import { useTexts } from '../../state/language/useTexts'
import './appNav.css'

const TEXTS = bilingual({ login: { en: 'Login', fr: 'Connexion' } })

const LOOK = 'app-nav__view app-nav__account'

/** The last item of the navigation: the way into an account, or its menu. */
export function AccountItem() {
  const text = useTexts(TEXTS)
  const { user, isLoading } = useAuth()
  const name = useAccountName()
  if (user) {
    return (
      <AccountMenu placement="above" align="left" className={LOOK}>
        <AccountAvatar size="sm" />
        <span data-ph-mask="">{name}</span>
      </AccountMenu>
    )
  }
  if (isLoading || !AUTH_SERVICE.url) return null
  return (
    <button type="button" className={LOOK} onClick={() => openAuth('login')}>
      <LogIn size={20} aria-hidden />
      {text.login}
    </button>
  )
}
