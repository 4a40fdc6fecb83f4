import { useLayoutEffect } from 'react'
import { PUBLIC_SITE_ORIGIN } from '../../data/buildSettings'
import type { JsonLd } from './structuredData'

interface PageTags {
  title: string
  /** Without one, the site's own. */
  description?: string
  /** Where the page stands on the public site: "/faq". Without one, it counts as the first page. */
  path?: string
  /** Whether search engines may list the page. */
  isIndexed?: boolean
}

interface HeadTags extends PageTags {
  /** What search engines read of the page, in this order. */
  schema?: readonly JsonLd[]
}

interface WrittenTags extends PageTags {
  /** Each entry of the schema in a line of its own. */
  schemaLines: string
}

/** Of the screens that are there, the one that came last. A screen that slides away is there for a moment longer. */
const shown: WrittenTags[] = []
let ofTheSite: WrittenTags | undefined

/**
 * The page's own HTML has these tags already, for readers that run no script. A second one of a kind would contradict
 * the first.
 */
function rewrite(selector: string, attribute: 'content' | 'href', value: string) {
  for (const tag of document.head.querySelectorAll(selector)) tag.setAttribute(attribute, value)
}

/** What the site's own HTML has none of. */
function addedTags({ isIndexed = true, schemaLines }: WrittenTags) {
  const scripts = schemaLines
    .split('\n')
    .filter(Boolean)
    .map((text) => Object.assign(document.createElement('script'), { type: 'application/ld+json', text }))
  const robots = Object.assign(document.createElement('meta'), { name: 'robots', content: 'noindex' })
  return isIndexed ? scripts : [...scripts, robots]
}

let added: HTMLElement[] = []

function writeTags() {
  ofTheSite ??= {
    title: document.title,
    description: document.head.querySelector<HTMLMetaElement>('meta[name="description"]')?.content,
    schemaLines: '',
  }
  const tags = shown.at(-1) ?? ofTheSite
  const { title, description = ofTheSite.description ?? '', path = '/' } = tags
  document.title = title
  rewrite('[property="og:title"], [name="twitter:title"]', 'content', title)
  rewrite(
    '[name="description"], [property="og:description"], [name="twitter:description"]',
    'content',
    description,
  )
  rewrite('[property="og:url"]', 'content', PUBLIC_SITE_ORIGIN + path)
  // Both languages live at the same address.
  rewrite('[rel="canonical"], [hreflang]', 'href', PUBLIC_SITE_ORIGIN + path)
  for (const tag of added) tag.remove()
  added = addedTags(tags)
  document.head.append(...added)
}

/** What browsers, search engines and links say of a page, for as long as it shows. */
export function useHeadTags({ title, description, path, isIndexed, schema = [] }: HeadTags) {
  // Made anew at each drawing, the entries mostly say the same.
  const schemaLines = schema.map((entry) => JSON.stringify(entry)).join('\n')
  // Together with the page: whoever sees its heading finds its title too.
  useLayoutEffect(() => {
    const tags = { title, description, path, isIndexed, schemaLines }
    shown.push(tags)
    writeTags()
    return () => {
      shown.splice(shown.indexOf(tags), 1)
      writeTags()
    }
  }, [title, description, path, isIndexed, schemaLines])
}
