import type { ReactNode } from 'react'
import { BrandLogo } from '../../blocks/brand/BrandLogo'
import { usePageTitle } from '../../blocks/headTags/usePageTitle'
import type { Bilingual } from '../../lib/bilingual'
import './linkPage.css'

/** A page that an e-mail leads to: a single card. */
export function LinkPage({ title, children }: { title: Bilingual; children: ReactNode }) {
  usePageTitle(title)
  return (
    <main id="main-content" className="link-page" tabIndex={-1}>
      <BrandLogo size={30} animationId="link-page-logo" />
      <div className="link-page__card">{children}</div>
    </main>
  )
}
