import type { MouseEvent } from 'react'
import { Link, useLocation, useNavigate } from 'react-router'
import { WEB_ROOT_PATH } from '../../data/paths'
import { isNativeRuntime } from '../../services/hosts/platform'
import { useLanguage } from '../../state/language/LanguageProvider'
import './navItem.css'
import { currentMark, isItemActive, type PublicNavItem } from './publicNav'
import { scrollToSection } from './scrollToSection'

interface NavItemProps {
  item: PublicNavItem
  /** The menu around it closes. */
  onFollow: () => void
}

function SectionLink({ id, label, onFollow }: { id: string; label: string; onFollow: () => void }) {
  const { pathname } = useLocation()
  const navigate = useNavigate()
  const follow = (event: MouseEvent) => {
    // With one of these keys, the browser opens the link in another tab.
    if (event.metaKey || event.ctrlKey || event.shiftKey || event.altKey) return
    event.preventDefault()
    const isThere = pathname === WEB_ROOT_PATH && scrollToSection(id)
    if (!isThere) void navigate(WEB_ROOT_PATH, { state: { scrollTo: id } })
    onFollow()
  }
  return (
    <a className="nav-item" href={`${WEB_ROOT_PATH}#${id}`} onClick={follow}>
      {label}
    </a>
  )
}

export function NavItem({ item, onFollow }: NavItemProps) {
  const { language } = useLanguage()
  const { pathname } = useLocation()
  const label = item.label[language]
  if ('sectionId' in item && !isNativeRuntime()) {
    return <SectionLink id={item.sectionId} label={label} onFollow={onFollow} />
  }
  const featured = 'route' in item ? item.featured : undefined
  return (
    <Link
      className="nav-item"
      to={'route' in item ? item.route : item.routeInApps}
      {...currentMark(isItemActive(item, pathname))}
      onClick={onFollow}
    >
      {featured ? (
        <>
          <featured.Icon size={20} aria-hidden />
          <span>
            <strong>{label}</strong>
            <small>{featured.description[language]}</small>
          </span>
        </>
      ) : (
        label
      )}
    </Link>
  )
}
