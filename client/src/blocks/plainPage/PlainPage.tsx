import type { ReactNode } from 'react'
import { Link } from 'react-router'
import { APP_PATH, WEB_ROOT_PATH } from '../../data/paths'
import { type Bilingual, bilingual } from '../../lib/bilingual'
import { useTexts } from '../../state/language/useTexts'
import { BrandLogo } from '../brand/BrandLogo'
import { usePageTitle } from '../headTags/usePageTitle'
import './plainPage.css'

const TEXTS = bilingual({
  home: { en: 'Home', fr: 'Accueil' },
  open: { en: 'Open Talvo', fr: 'Ouvrir Talvo' },
})

/** A public page of a few words. */
export function PlainPage({ title, children }: { title: Bilingual; children?: ReactNode }) {
  const text = useTexts(TEXTS)
  const heading = usePageTitle(title)
  return (
    <div className="plain-page">
      <header>
        <Link to={WEB_ROOT_PATH} aria-label={text.home}>
          <BrandLogo variant="icon" size={28} animationId="public-header-icon" />
        </Link>
        <Link to={APP_PATH}>{text.open}</Link>
      </header>
      <main id="main-content" tabIndex={-1}>
        <h1>{heading}</h1>
        {children}
      </main>
    </div>
  )
}
