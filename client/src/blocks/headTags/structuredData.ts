import { PUBLIC_SITE_ORIGIN } from '../../data/buildSettings'

/** Information about a page for search engines, in the vocabulary of schema.org. */
export interface JsonLd {
  '@context': string
  '@type': string
  [field: string]: unknown
}

export const jsonLd = (type: string, fields: Record<string, unknown>): JsonLd => ({
  '@context': 'https://schema.org',
  '@type': type,
  ...fields,
})

/** Values for `inLanguage` and similar fields. */
export const SCHEMA_LANGUAGES = { en: 'en-CA', fr: 'fr-CA' } as const

export const HOME_NAMES = { en: 'Home', fr: 'Accueil' } as const

export interface BreadcrumbCrumb {
  name: string
  /** The path on the site: "/guides". */
  path: string
}

/** The path from the first page to this one, which comes last. */
export const buildBreadcrumbList = (homeName: string, trail: readonly BreadcrumbCrumb[]) =>
  jsonLd('BreadcrumbList', {
    itemListElement: [{ name: homeName, path: '/' }, ...trail].map(({ name, path }, index) => ({
      '@type': 'ListItem',
      position: index + 1,
      name,
      item: PUBLIC_SITE_ORIGIN + path,
    })),
  })
