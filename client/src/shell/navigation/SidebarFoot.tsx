import { ArrowLeft, LogIn } from 'lucide-react'
import { AccountAvatar } from '../../blocks/account/AccountAvatar'
import { AccountMenu, useAccountName } from '../../blocks/account/AccountMenu'
import { LanguageSwitch } from '../../blocks/language/LanguageSwitch'
import { useLanguageToggle } from '../../blocks/language/useLanguageToggle'
import { NotificationBell } from '../../blocks/notifications/NotificationBell'
import { ThemeSquare } from '../../blocks/theme/ThemeSquare'
import { ThemeSwatches } from '../../blocks/theme/ThemeSwatches'
import { AUTH_SERVICE } from '../../data/buildSettings'
import { WEB_ROOT_PATH } from '../../data/paths'
import { THEME_KEYS, THEMES } from '../../data/themes'
import { leavePage } from '../../services/hosts/leavePage'
import { isNativeRuntime } from '../../services/hosts/platform'
import { useAuth } from '../../state/auth/authContext'
import { openAuth } from '../../state/auth/authDialog'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { useTheme } from '../../state/theme/ThemeProvider'
import { openSettings } from './openSettings'
import './sidebar.css'
import { SidebarItem, SidebarLabel } from './SidebarItem'
import { SIDEBAR_TEXTS } from './sidebarTexts'

/** A button that changes to the next theme. */
function NextTheme() {
  const { language } = useLanguage()
  const text = SIDEBAR_TEXTS[language]
  const { theme, setTheme } = useTheme()
  const next = THEME_KEYS[(THEME_KEYS.indexOf(theme) + 1) % THEME_KEYS.length] ?? theme
  const label = THEMES[theme].label[language]
  return (
    <button
      type="button"
      className="sidebar__item"
      aria-label={text.themeIs(label)}
      title={`${label} → ${THEMES[next].label[language]}`}
      onClick={() => setTheme(next)}
    >
      <ThemeSquare theme={theme} />
    </button>
  )
}

function OtherLanguage() {
  const text = useTexts(SIDEBAR_TEXTS)
  const { language, toggle } = useLanguageToggle()
  return (
    <button
      type="button"
      className="sidebar__item sidebar__language"
      aria-label={text.languageIs}
      title={text.languageIs}
      onClick={toggle}
    >
      {language.toUpperCase()}
    </button>
  )
}

/** For guests. People who are signed in find theme and language in the account menu. */
function GuestItems({ isOpen }: { isOpen: boolean }) {
  const text = useTexts(SIDEBAR_TEXTS)
  return (
    <>
      {isOpen ? (
        <>
          <div className="sidebar__swatches">
            <ThemeSwatches haveLabels={false} />
          </div>
          <div className="sidebar__languages">
            <LanguageSwitch />
          </div>
        </>
      ) : (
        <>
          <NextTheme />
          <OtherLanguage />
        </>
      )}
      {AUTH_SERVICE.url && (
        <SidebarItem
          Icon={LogIn}
          label={text.login}
          isOpen={isOpen}
          delayMs={184}
          onPress={() => openAuth('login')}
        />
      )}
    </>
  )
}

function PersonItems() {
  const name = useAccountName()
  return (
    <>
      <div className="sidebar__bell">
        <NotificationBell sidebarLabel={<SidebarLabel delayMs={176}>Notifications</SidebarLabel>} />
      </div>
      <AccountMenu placement="above" align="left" className="sidebar__item" onOpenSettings={openSettings}>
        <AccountAvatar size="sm" />
        <SidebarLabel delayMs={184}>
          <span data-ph-mask="words">{name}</span>
        </SidebarLabel>
      </AccountMenu>
    </>
  )
}

export function SidebarFoot({ isOpen }: { isOpen: boolean }) {
  const text = useTexts(SIDEBAR_TEXTS)
  const { user, isLoading } = useAuth()
  return (
    <div className="sidebar__foot">
      {user ? <PersonItems /> : !isLoading && <GuestItems isOpen={isOpen} />}
      {!isNativeRuntime() && (
        <SidebarItem
          Icon={ArrowLeft}
          label={text.backToSite}
          isOpen={isOpen}
          delayMs={232}
          onPress={() => leavePage(WEB_ROOT_PATH)}
        />
      )}
    </div>
  )
}
