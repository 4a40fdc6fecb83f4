import { useEffect } from 'react'

interface HeadTags {
  title: string
  /** Without one, the site's own. */
  description?: string
  /** Whether search engines may list the page. */
  isIndexed?: boolean
}

/** Of the screens that are there, the one that came last. A screen that slides away is there for a moment longer. */
const shown: HeadTags[] = []
let ofTheSite: HeadTags | undefined

function meta(name: string) {
  const known = document.head.querySelector<HTMLMetaElement>(`meta[name="${name}"]`)
  if (known) return known
  const tag = document.createElement('meta')
  tag.name = name
  return document.head.appendChild(tag)
}

function writeTags() {
  ofTheSite ??= { title: document.title, description: meta('description').content }
  const { title, description = ofTheSite.description ?? '', isIndexed = true } = shown.at(-1) ?? ofTheSite
  document.title = title
  meta('description').content = description
  if (isIndexed) meta('robots').remove()
  else meta('robots').content = 'noindex'
}

/** What browsers, search engines and links say of a page, for as long as it shows. */
export function useHeadTags({ title, description, isIndexed }: HeadTags) {
  useEffect(() => {
    const tags = { title, description, isIndexed }
    shown.push(tags)
    writeTags()
    return () => {
      shown.splice(shown.indexOf(tags), 1)
      writeTags()
    }
  }, [title, description, isIndexed])
}
