import { Menu, X } from 'lucide-react'
import { Suspense, useId, useState } from 'react'
import { Link, useLocation } from 'react-router'
import { BrandLogo } from '../../blocks/brand/BrandLogo'
import { WEB_ROOT_PATH } from '../../data/paths'
import { upTo } from '../../lib/breakpoints'
import { matchesMedia, useMedia } from '../../lib/mediaQuery'
import { onDemand } from '../../lib/onDemand'
import { useTexts } from '../../state/language/useTexts'
import { scrollToTop } from '../../ui/overlay/scroll'
import './publicHeader.css'
import { TEXTS } from './texts'
import { usePendingTool } from './usePendingTool'

// Loaded on demand: a window needs only one of them, and the page's first words must wait for neither.
const WideBar = onDemand(async () => (await import('./WideBar')).WideBar)
const MobileMenu = onDemand(async () => (await import('./MobileMenu')).MobileMenu)

/** Loads the code early. If that fails, it is loaded again when the bar is drawn. */
const fetchAhead = ({ preload }: typeof WideBar | typeof MobileMenu) => void preload().catch(() => {})

const NARROW = upTo('narrow')
if (!matchesMedia(NARROW)) fetchAhead(WideBar)

function NarrowBar() {
  const text = useTexts(TEXTS)
  const [isOpen, setIsOpen] = useState(false)
  const id = useId()
  return (
    <>
      <button
        type="button"
        className="public-header__menu"
        aria-label={text.menu}
        aria-expanded={isOpen}
        aria-controls={id}
        onPointerDown={() => fetchAhead(MobileMenu)}
        onClick={() => setIsOpen(!isOpen)}
      >
        {isOpen ? <X size={24} aria-hidden /> : <Menu size={24} aria-hidden />}
      </button>
      {isOpen && (
        <Suspense>
          <MobileMenu id={id} onClose={() => setIsOpen(false)} />
        </Suspense>
      )}
    </>
  )
}

/** The bar at the top of every public page. */
export function PublicHeader() {
  const text = useTexts(TEXTS)
  const isNarrow = useMedia(NARROW)
  const isFirstPage = useLocation().pathname === WEB_ROOT_PATH
  usePendingTool()
  return (
    <header className="public-header">
      <nav aria-label={text.navigation}>
        <Link
          className="public-header__home"
          to={WEB_ROOT_PATH}
          aria-label={text.home}
          // On the first page itself this link doesn't change the page, so it scrolls to the top.
          onClick={isFirstPage ? scrollToTop : undefined}
        >
          <BrandLogo variant="icon" size={28} animationId="public-header-icon" />
          Talvo
        </Link>
        {isNarrow ? (
          <NarrowBar />
        ) : (
          <Suspense>
            <WideBar />
          </Suspense>
        )}
      </nav>
    </header>
  )
}
