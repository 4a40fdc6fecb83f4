import { Link } from 'react-router'
import { buildBreadcrumbList, HOME_NAMES } from '../../blocks/headTags/structuredData'
import { useHeadTags } from '../../blocks/headTags/useHeadTags'
import type { Bilingual } from '../../lib/bilingual'
import { useLanguage } from '../../state/language/LanguageProvider'
import { ReadingPage } from '../frame/ReadingPage'
import type { LegalSection } from './legalDocument'
import './legalPage.css'
import { LegalSections } from './LegalSections'

const DOCUMENTS = {
  privacy: { path: '/privacy', name: 'legal.privacyPolicy', title: 'seo.privacy.title', other: 'terms' },
  terms: { path: '/terms', name: 'legal.termsOfUse', title: 'seo.terms.title', other: 'privacy' },
} as const

interface LegalPageProps {
  document: keyof typeof DOCUMENTS
  description: Bilingual
  sections: readonly LegalSection[]
}

/** A legal document, and the way to the other one. */
export function LegalPage({ document, description, sections }: LegalPageProps) {
  const { language, t } = useLanguage()
  const { path, name, title, other } = DOCUMENTS[document]
  useHeadTags({
    title: t(title),
    description: description[language],
    path,
    schema: [buildBreadcrumbList(HOME_NAMES[language], [{ name: t(name), path }])],
  })
  return (
    <ReadingPage>
      <article className="legal-document">
        <h1>{t(name)}</h1>
        <p className="legal-document__date">{t('legal.lastUpdated')}</p>
        <LegalSections sections={sections} />
        <footer>
          <Link to={DOCUMENTS[other].path}>{t(DOCUMENTS[other].name)}</Link>
        </footer>
      </article>
    </ReadingPage>
  )
}
