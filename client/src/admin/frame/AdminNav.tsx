import { ArrowLeft, ChevronDown, ShieldCheck } from 'lucide-react'
import { useId, useRef, useState } from 'react'
import { APP_VERSION } from '../../data/buildSettings'
import { bilingual } from '../../lib/bilingual'
import { sendWindowEvent } from '../../services/windowEvents'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { useOutsidePress } from '../../ui/anchored/useOutsidePress'
import { useClickGuard } from '../../ui/overlay/clickGuard'
import './adminNav.css'
import { type AdminCounts, type Badge, badgesOf } from './badges'
import { useCollapsedGroups } from './collapsedGroups'
import { ADMIN_SCREENS } from './screens'
import { ADMIN_NAV_GROUPS, type AdminTabKey } from './tabs'

const TEXTS = bilingual({
  back: { en: 'Back to App', fr: 'Retour à l’application' },
  openNavigation: { en: 'Open navigation', fr: 'Ouvrir la navigation' },
})

const GROUPS = ADMIN_NAV_GROUPS.map((group) => ({
  ...group,
  tabs: group.tabs.filter(({ key }) => ADMIN_SCREENS[key]),
})).filter(({ tabs }) => tabs.length > 0)

function NavBadge({ label, severity, tooltip }: Badge) {
  const { language } = useLanguage()
  return (
    <span className="admin-nav__badge" data-severity={severity} title={tooltip[language]}>
      {label}
    </span>
  )
}

interface AdminNavProps {
  tab: AdminTabKey
  onChange: (tab: AdminTabKey) => void
  counts: AdminCounts
}

/** The panel's menu: a column beside the tab, or a button above it on a narrow screen. */
export function AdminNav({ tab, onChange, counts }: AdminNavProps) {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  const { guard } = useClickGuard()
  const { isCollapsed, toggle } = useCollapsedGroups()
  const [isMenuOpen, setIsMenuOpen] = useState(false)
  const id = useId()
  const navRef = useRef<HTMLElement>(null)
  const menuButtonRef = useRef<HTMLButtonElement>(null)
  const badges = badgesOf(counts)
  const current = GROUPS.flatMap(({ tabs }) => tabs).find(({ key }) => key === tab)
  const CurrentIcon = current?.icon

  useOutsidePress(isMenuOpen, [navRef], () => setIsMenuOpen(false))
  const closeMenu = () => {
    if (!isMenuOpen) return
    setIsMenuOpen(false)
    // The focus must not stay in the menu, which is about to disappear.
    menuButtonRef.current?.focus({ preventScroll: true })
  }
  const leave = () => {
    closeMenu()
    sendWindowEvent('talvo-navigate', 'portfolio')
  }
  return (
    <nav
      ref={navRef}
      className="admin-nav"
      aria-label="Admin"
      onKeyDown={(event) => {
        if (event.key !== 'Escape' || !isMenuOpen) return
        event.preventDefault()
        closeMenu()
      }}
    >
      <p className="admin-nav__title">
        <ShieldCheck size={18} aria-hidden />
        Admin
      </p>
      <button
        ref={menuButtonRef}
        type="button"
        className="admin-nav__menu-button"
        aria-label={text.openNavigation}
        aria-expanded={isMenuOpen}
        aria-controls={id}
        onClick={() => setIsMenuOpen(!isMenuOpen)}
      >
        {CurrentIcon && <CurrentIcon size={18} aria-hidden />}
        {current?.label[language]}
        <ChevronDown size={16} className="admin-nav__chevron" aria-hidden />
      </button>
      <div id={id} className="admin-nav__menu" data-open={isMenuOpen}>
        {GROUPS.map(({ key: group, icon: GroupIcon, label, tabs }) => (
          <section key={group}>
            <button
              type="button"
              className="admin-nav__group"
              aria-expanded={!isCollapsed(group)}
              onClick={guard(() => toggle(group))}
            >
              <GroupIcon size={14} aria-hidden />
              {label[language]}
              <ChevronDown size={14} className="admin-nav__chevron" aria-hidden />
            </button>
            {!isCollapsed(group) &&
              tabs.map(({ key, icon: Icon, label: name }) => {
                const badge = badges[key]
                return (
                  <button
                    key={key}
                    type="button"
                    className="admin-nav__item"
                    aria-current={key === tab ? 'page' : undefined}
                    onClick={() => {
                      closeMenu()
                      onChange(key)
                    }}
                  >
                    <Icon size={16} aria-hidden />
                    <span>{name[language]}</span>
                    {badge && <NavBadge {...badge} />}
                  </button>
                )
              })}
          </section>
        ))}
        <div className="admin-nav__foot">
          <button type="button" className="admin-nav__item" onClick={leave}>
            <ArrowLeft size={16} aria-hidden />
            {text.back}
          </button>
          <p>v{APP_VERSION}</p>
        </div>
      </div>
    </nav>
  )
}
