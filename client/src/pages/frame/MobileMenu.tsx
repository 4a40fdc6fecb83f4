import { ChevronDown } from 'lucide-react'
import { useLocation } from 'react-router'
import { useSignOut } from '../../blocks/account/useSignOut'
import { LanguageSwitch } from '../../blocks/language/LanguageSwitch'
import { useAuth } from '../../state/auth/authContext'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { EntryButtons } from './EntryButtons'
import './mobileMenu.css'
import { NavItem } from './NavItem'
import { currentMark, isGroupActive, PUBLIC_NAV } from './publicNav'
import { TEXTS } from './texts'
import { ThemeChips } from './ThemeChips'

const MOBILE_DEFAULT_OPEN_GROUP = 'resources'

/** The menu below the bar of a narrow window, with everything that a wide window has in the bar itself. */
export function MobileMenu({ id, onClose }: { id: string; onClose: () => void }) {
  const { isGuest } = useAuth()
  const { language } = useLanguage()
  const { pathname } = useLocation()
  const text = useTexts(TEXTS)
  const signOut = useSignOut()
  return (
    <div className="mobile-menu" id={id}>
      {PUBLIC_NAV.map((group) => {
        const isActive = isGroupActive(group, pathname)
        return (
          <details key={group.id} open={isActive || group.id === MOBILE_DEFAULT_OPEN_GROUP}>
            <summary {...currentMark(isActive)}>
              {group.label[language]}
              <ChevronDown size={18} aria-hidden />
            </summary>
            {group.items.map((item) => (
              <NavItem key={item.id} item={item} onFollow={onClose} />
            ))}
          </details>
        )
      })}
      <div className="mobile-menu__line">
        <span>{text.language}</span>
        <LanguageSwitch onSwitch={onClose} />
      </div>
      <ThemeChips label={text.theme} />
      <div className="mobile-menu__entry">
        <EntryButtons onFollow={onClose} />
        {!isGuest && <Button onClick={() => void signOut().then(onClose)}>{text.logout}</Button>}
      </div>
    </div>
  )
}
