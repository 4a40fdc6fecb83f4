import { Lock, LockOpen } from 'lucide-react'
import { type CSSProperties, useRef } from 'react'
import { BetaBadge } from '../../blocks/beta/BetaBadge'
import { BrandLogo } from '../../blocks/brand/BrandLogo'
import { APP_VERSION } from '../../data/buildSettings'
import type { MainView } from '../../data/windowEvents'
import { usePageMark } from '../../lib/pageMark'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { useIsAdmin, VIEW_ICONS, type ViewChoice } from './mainViews'
import './sidebar.css'
import { SidebarFoot } from './SidebarFoot'
import { SidebarItem } from './SidebarItem'
import { SIDEBAR_TEXTS } from './sidebarTexts'
import { useVisit } from './useVisit'

/** The delay in milliseconds before each label appears when the sidebar opens. */
const VIEW_DELAYS: Record<MainView, number> = { portfolio: 60, tools: 84, admin: 108 }

interface SidebarProps extends ViewChoice {
  locked: boolean
  toggleLock: () => void
  /** Whether it is opened for a moment, to show its content to a first visitor. */
  isIntroduced: boolean
  isBetaShown: boolean
  showBeta: () => void
}

export function Sidebar(props: SidebarProps) {
  const { view, choose, locked } = props
  const text = useTexts(SIDEBAR_TEXTS)
  const { t } = useLanguage()
  const isAdmin = useIsAdmin()
  const ref = useRef<HTMLElement>(null)
  usePageMark('side-nav')
  const isVisited = useVisit(ref)
  const isOpen = locked || isVisited || props.isIntroduced
  const labels = { portfolio: t('nav.portfolio'), tools: t('nav.tools'), admin: 'Admin' }
  const views: MainView[] = isAdmin ? ['portfolio', 'tools', 'admin'] : ['portfolio', 'tools']
  const after = (delayMs: number): CSSProperties => ({ '--appears-after': `${delayMs}ms` })
  return (
    <aside
      ref={ref}
      className="sidebar"
      aria-label={text.sidebar}
      data-open={isOpen || undefined}
      data-over-page={(isOpen && !locked) || undefined}
    >
      <div className="sidebar__brand">
        <BrandLogo variant="icon" size={28} animationId="navbar-icon" />
        {isOpen && (
          <>
            <div className="sidebar__name" style={after(100)}>
              <span>
                Talvo <BetaBadge isOpen={props.isBetaShown} onOpen={props.showBeta} />
              </span>
              <small>{text.subtitle}</small>
            </div>
            <button
              type="button"
              className="sidebar__lock"
              aria-pressed={locked}
              aria-label={locked ? text.unlock : text.lock}
              title={locked ? text.unlockHint : text.lockHint}
              style={after(120)}
              onClick={props.toggleLock}
            >
              {locked ? <Lock size={16} aria-hidden /> : <LockOpen size={16} aria-hidden />}
            </button>
          </>
        )}
      </div>
      <nav className="sidebar__views" aria-label={text.views}>
        {views.map((name) => (
          <SidebarItem
            key={name}
            Icon={VIEW_ICONS[name]}
            label={labels[name]}
            isOpen={isOpen}
            delayMs={VIEW_DELAYS[name]}
            isCurrent={view === name}
            onPress={() => choose(name)}
          />
        ))}
      </nav>
      <SidebarFoot isOpen={isOpen} />
      <p className="sidebar__version" style={after(256)}>
        v{APP_VERSION}
      </p>
    </aside>
  )
}
