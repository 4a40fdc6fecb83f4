import { Suspense } from 'react'
import { useHeadTags } from '../../blocks/headTags/useHeadTags'
import { onDemand } from '../../lib/onDemand'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useRevealOnScroll } from '../../ui/reveal/useRevealOnScroll'
import { PublicHeader } from '../frame/PublicHeader'
import { Hero } from './Hero'
import './landing.css'
import { useNear } from './useNear'
import { useOpenTool } from './useOpenTool'

const Sections = onDemand(async () => (await import('./sections/Sections')).Sections)
const Footer = onDemand(async () => (await import('./sections/Sections')).Footer)

export function LandingPage() {
  const { t } = useLanguage()
  const openTool = useOpenTool()
  const { ref, isNear, comeNear } = useNear()
  useHeadTags({ title: t('seo.landing.title'), description: t('seo.landing.description') })
  useRevealOnScroll()
  return (
    // Loads the sections when the pointer or the focus is on the page: a menu may lead to one of them.
    <div className="landing" onPointerOver={comeNear} onFocus={comeNear}>
      <PublicHeader />
      <Hero onOpenTool={openTool} />
      <main id="main-content" tabIndex={-1} ref={ref} className="landing__main">
        {isNear && (
          <Suspense>
            <Sections onOpenTool={openTool} />
          </Suspense>
        )}
      </main>
      {isNear && (
        <Suspense>
          <Footer />
        </Suspense>
      )}
    </div>
  )
}
