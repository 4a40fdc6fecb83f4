import {
  buildBreadcrumbList,
  HOME_NAMES,
  jsonLd,
  SCHEMA_LANGUAGES,
} from '../../blocks/headTags/structuredData'
import { PUBLIC_SITE_ORIGIN } from '../../data/buildSettings'
import { GUIDE_SLUGS, type GuideSlug } from '../../data/guides'
import type { Language } from '../../lib/language'
import type { Guide } from './library/guide'
import { SUMMARIES } from './library/summaries'
import { TEXTS } from './texts'

export const GUIDES_PATH = '/guides'

export const guidePath = (slug: GuideSlug) => `${GUIDES_PATH}/${slug}`

/** The structured data of one guide, for search engines. */
export function guideSchema(slug: GuideSlug, guide: Guide, language: Language) {
  const { heading, description } = SUMMARIES[slug]
  const { updated, published = updated, faq } = guide
  const article = jsonLd('Article', {
    headline: heading[language],
    description: description[language],
    inLanguage: SCHEMA_LANGUAGES[language],
    datePublished: published,
    dateModified: updated,
    mainEntityOfPage: { '@type': 'WebPage', '@id': PUBLIC_SITE_ORIGIN + guidePath(slug) },
    author: { '@type': 'Organization', name: 'Talvo', url: PUBLIC_SITE_ORIGIN },
    publisher: {
      '@type': 'Organization',
      name: 'Talvo Finance Inc.',
      logo: { '@type': 'ImageObject', url: `${PUBLIC_SITE_ORIGIN}/icon-512.png` },
    },
  })
  const breadcrumb = buildBreadcrumbList(HOME_NAMES[language], [
    { name: TEXTS[language].guides, path: GUIDES_PATH },
    { name: heading[language], path: guidePath(slug) },
  ])
  if (faq.length === 0) return [article, breadcrumb]
  const questions = jsonLd('FAQPage', {
    mainEntity: faq.map(({ question, answer }) => ({
      '@type': 'Question',
      name: question[language],
      acceptedAnswer: { '@type': 'Answer', text: answer[language] },
    })),
  })
  return [article, breadcrumb, questions]
}

/** The structured data of the list of guides, for search engines. */
export const guidesIndexSchema = (language: Language) => [
  buildBreadcrumbList(HOME_NAMES[language], [{ name: TEXTS[language].guides, path: GUIDES_PATH }]),
  jsonLd('ItemList', {
    itemListElement: GUIDE_SLUGS.map((slug, index) => ({
      '@type': 'ListItem',
      position: index + 1,
      url: PUBLIC_SITE_ORIGIN + guidePath(slug),
      name: SUMMARIES[slug].title[language],
    })),
  }),
]
