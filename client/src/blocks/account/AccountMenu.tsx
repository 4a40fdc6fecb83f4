import { Languages, LogOut, Palette, Settings } from 'lucide-react'
import { type ReactNode, useId } from 'react'
import { THEME_KEYS, THEMES } from '../../data/themes'
import { bilingual } from '../../lib/bilingual'
import { useAuth } from '../../state/auth/authContext'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { useTheme } from '../../state/theme/ThemeProvider'
import '../../ui/actionMenu/actionMenu.css'
import { PortalDropdown } from '../../ui/dropdown/PortalDropdown'
import { usePortalDropdown } from '../../ui/dropdown/usePortalDropdown'
import { LANGUAGES, useLanguageToggle } from '../language/useLanguageToggle'
import { ThemeSquare } from '../theme/ThemeSquare'
import { AccountAvatar } from './AccountAvatar'
import './accountMenu.css'
import { useSignOut } from './useSignOut'

const TEXTS = bilingual({
  nobody: { en: 'Your account', fr: 'Votre compte' },
  menu: { en: 'account menu', fr: 'menu du compte' },
  settings: { en: 'Account settings', fr: 'Paramètres du compte' },
  theme: { en: 'Theme', fr: 'Thème' },
  language: { en: 'Language', fr: 'Langue' },
  signOut: { en: 'Sign out', fr: 'Déconnexion' },
})

function ThemeChoice() {
  const { theme, setTheme } = useTheme()
  const { language } = useLanguage()
  return THEME_KEYS.map((key) => {
    const { accent } = THEMES[key]
    const label = THEMES[key].label[language]
    return (
      <button
        key={key}
        type="button"
        role="menuitemradio"
        tabIndex={-1}
        className="account-menu__theme"
        aria-checked={key === theme}
        aria-label={label}
        title={label}
        style={{ '--theme-accent': accent }}
        onClick={() => setTheme(key)}
      >
        <ThemeSquare theme={key} />
      </button>
    )
  })
}

function LanguageChoice() {
  const { language, toggle } = useLanguageToggle()
  return LANGUAGES.map(({ key, sign, spoken }) => (
    <button
      key={key}
      type="button"
      role="menuitemradio"
      tabIndex={-1}
      className="account-menu__language"
      aria-checked={key === language}
      aria-label={spoken}
      onClick={toggle}
    >
      {sign}
    </button>
  ))
}

/** The name of the person who is signed in, as it is shown to them. */
export function useAccountName() {
  const { profile } = useAuth()
  const text = useTexts(TEXTS)
  return profile?.display_name || profile?.username || text.nobody
}

/** Above other menus, like the sidebar from which it opens. */
const MENU_STYLE = { minWidth: 260, zIndex: 'var(--z-dialog)' }

interface AccountMenuProps {
  onOpenSettings: () => void
  placement?: 'below' | 'above'
  align?: 'left' | 'right'
  /** Classes for the button. */
  className?: string
  /** The content of the button. */
  children: ReactNode
}

/** The menu of the person who is signed in: their name, their settings, the look of the application, and "Sign out". */
export function AccountMenu({ onOpenSettings, placement, align, className, children }: AccountMenuProps) {
  const text = useTexts(TEXTS)
  const name = useAccountName()
  const signOut = useSignOut()
  const id = useId()
  const menu = usePortalDropdown()
  const { triggerRef, dropdownRef, isOpen, mounted, closing, toggle, close, pos } = menu
  const label = `${name} — ${text.menu}`
  return (
    <>
      <button
        ref={triggerRef}
        id={`account-menu-trigger-${id}`}
        type="button"
        className={className}
        aria-label={label}
        title={label}
        aria-haspopup="menu"
        aria-expanded={isOpen}
        aria-controls={mounted ? `account-menu-${id}` : undefined}
        onKeyDown={menu.onButtonKey}
        onClick={toggle}
      >
        {children}
      </button>
      {mounted && (
        <PortalDropdown {...{ pos, dropdownRef, closing, placement, align }} style={MENU_STYLE}>
          <div className="account-menu__person">
            <AccountAvatar size="lg" />
            <span data-ph-mask="words">{name}</span>
          </div>
          <div role="menu" id={`account-menu-${id}`} aria-labelledby={`account-menu-trigger-${id}`}>
            <button
              type="button"
              role="menuitem"
              tabIndex={-1}
              className="action-menu__item"
              onClick={() => {
                close()
                onOpenSettings()
              }}
            >
              <Settings size={16} aria-hidden />
              {text.settings}
            </button>
            <div role="group" aria-label={text.theme} className="account-menu__group">
              <span aria-hidden>
                <Palette size={16} />
                {text.theme}
              </span>
              <ThemeChoice />
            </div>
            <div role="group" aria-label={text.language} className="account-menu__group">
              <span aria-hidden>
                <Languages size={16} />
                {text.language}
              </span>
              <LanguageChoice />
            </div>
            <hr />
            <button
              type="button"
              role="menuitem"
              tabIndex={-1}
              className="action-menu__item"
              data-danger="true"
              onClick={() => {
                close()
                void signOut()
              }}
            >
              <LogOut size={16} aria-hidden />
              {text.signOut}
            </button>
          </div>
        </PortalDropdown>
      )}
    </>
  )
}
