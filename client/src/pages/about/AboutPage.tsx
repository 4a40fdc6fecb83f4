import {
  buildBreadcrumbList,
  HOME_NAMES,
  jsonLd,
  SCHEMA_LANGUAGES,
} from '../../blocks/headTags/structuredData'
import { useHeadTags } from '../../blocks/headTags/useHeadTags'
import { PUBLIC_SITE_ORIGIN } from '../../data/buildSettings'
import { WEB_ROOT_PATH } from '../../data/paths'
import type { Language } from '../../lib/language'
import { useLanguage } from '../../state/language/LanguageProvider'
import { Breadcrumb } from '../frame/Breadcrumb'
import { ReadingPage } from '../frame/ReadingPage'
import { useViewReport } from '../frame/useViewReport'
import './about.css'
import { TEXTS } from './texts'

const PATH = '/about'
const COMPANY = 'Talvo Finance Inc.'

function schemaIn(language: Language) {
  const { title, description } = TEXTS[language]
  return [
    jsonLd('Organization', {
      name: COMPANY,
      url: PUBLIC_SITE_ORIGIN,
      logo: { '@type': 'ImageObject', url: `${PUBLIC_SITE_ORIGIN}/icon-512.png` },
      description,
      areaServed: { '@type': 'Country', name: 'Canada' },
      knowsLanguage: Object.values(SCHEMA_LANGUAGES),
    }),
    jsonLd('WebPage', {
      name: title,
      description,
      inLanguage: SCHEMA_LANGUAGES[language],
      url: PUBLIC_SITE_ORIGIN + PATH,
      about: { '@type': 'Organization', name: COMPANY },
    }),
    buildBreadcrumbList(HOME_NAMES[language], [{ name: title, path: PATH }]),
  ]
}

export function AboutPage() {
  const { language, t } = useLanguage()
  const text = TEXTS[language]
  useHeadTags({ title: text.title, description: text.description, path: PATH, schema: schemaIn(language) })
  useViewReport('about_page_viewed', { language })
  return (
    <ReadingPage>
      <Breadcrumb>
        <a href={WEB_ROOT_PATH}>{HOME_NAMES[language]}</a>
        <span>{text.title}</span>
      </Breadcrumb>
      <h1>{text.title}</h1>
      <p>{text.intro}</p>
      {text.sections.map(({ heading, body }) => (
        <section key={heading}>
          <h2>{heading}</h2>
          {body.map((paragraph) => (
            <p key={paragraph}>{paragraph}</p>
          ))}
        </section>
      ))}
      <p className="about__links">
        <a href="/privacy">{t('legal.privacyPolicy')}</a>
        <a href="/terms">{t('legal.termsOfUse')}</a>
        <a href="/guides">{text.guides}</a>
      </p>
    </ReadingPage>
  )
}
