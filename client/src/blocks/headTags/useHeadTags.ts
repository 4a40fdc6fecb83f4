import { useEffect } from 'react'

interface HeadTags {
  title: string
  description: string
  /** Whether search engines may list the page. */
  isIndexed: boolean
}

function setMeta(name: string, content: string | null) {
  const known = document.head.querySelector<HTMLMetaElement>(`meta[name="${name}"]`)
  if (content === null) {
    known?.remove()
    return
  }
  const tag = known ?? document.head.appendChild(document.createElement('meta'))
  tag.name = name
  tag.content = content
}

const readMeta = (name: string) =>
  document.head.querySelector<HTMLMetaElement>(`meta[name="${name}"]`)?.content ?? null

/** What browsers, search engines and links say of a page, for as long as it shows. */
export function useHeadTags({ title, description, isIndexed }: HeadTags, isActive = true) {
  useEffect(() => {
    if (!isActive) return
    const before = { title: document.title, description: readMeta('description'), robots: readMeta('robots') }
    document.title = title
    setMeta('description', description)
    if (!isIndexed) setMeta('robots', 'noindex')
    return () => {
      document.title = before.title
      setMeta('description', before.description)
      setMeta('robots', before.robots)
    }
  }, [title, description, isIndexed, isActive])
}
