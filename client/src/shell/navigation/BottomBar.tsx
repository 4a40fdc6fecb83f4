import { Menu } from 'lucide-react'
import { useRef, useState } from 'react'
import { usePageMark } from '../../lib/pageMark'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTabIndicator } from '../../ui/tabs/useTabIndicator'
import './bottomBar.css'
import { MenuDrawer } from './MenuDrawer'
import { VIEW_ICONS, type ViewChoice } from './mainViews'

const VIEWS = ['portfolio', 'tools'] as const

/** Buttons for the main views, within reach of a thumb, and for a menu with everything else. */
export function BottomBar({ view, choose }: ViewChoice) {
  const { t, language } = useLanguage()
  usePageMark('bottom-nav')
  const [isMenuOpen, setIsMenuOpen] = useState(false)
  const bar = useRef<HTMLDivElement>(null)
  const items = useRef(new Map<string | number, HTMLElement>())
  const mark = useTabIndicator(bar, items, view, language)
  return (
    <nav className="bottom-bar" aria-label={language === 'fr' ? 'Navigation principale' : 'Main navigation'}>
      <div ref={bar} className="bottom-bar__items">
        {/* A view that is only in the menu has no button to mark here. */}
        {mark && VIEWS.some((name) => name === view) && (
          <span
            className="bottom-bar__mark"
            aria-hidden
            data-jump={mark.jump || undefined}
            style={{ left: mark.left, width: mark.width }}
          />
        )}
        {VIEWS.map((name) => {
          const Icon = VIEW_ICONS[name]
          return (
            <button
              key={name}
              ref={(element) => {
                if (element) items.current.set(name, element)
                return () => void items.current.delete(name)
              }}
              type="button"
              className="bottom-bar__item"
              data-view={name}
              aria-current={view === name ? 'page' : undefined}
              onClick={() => choose(name)}
            >
              <Icon size={16} aria-hidden />
              {t(`nav.${name}`)}
            </button>
          )
        })}
        <button
          type="button"
          className="bottom-bar__item"
          aria-haspopup="dialog"
          aria-expanded={isMenuOpen}
          onClick={() => setIsMenuOpen(true)}
        >
          <Menu size={16} aria-hidden />
          Menu
        </button>
      </div>
      {isMenuOpen && <MenuDrawer choose={choose} onClose={() => setIsMenuOpen(false)} />}
    </nav>
  )
}
