import { useEffect, useRef, useState } from 'react'
import { useHeadTags } from '../../blocks/headTags/useHeadTags'
import { PUBLIC_SITE_ORIGIN } from '../../data/buildSettings'
import { prefersReducedMotion } from '../../lib/reducedMotion'
import { track } from '../../services/analytics/track'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import '../../ui/surface/surface.css'
import { PublicHeader } from '../frame/PublicHeader'
import '../frame/publicPage.css'
import { FAQ_CATEGORIES, FAQ_ENTRIES } from './categories'
import { FaqItem } from './FaqItem'
import './faqPage.css'
import { FAQ_PATH, SCHEMAS } from './schema'
import { TEXTS } from './texts'
import { visitSource } from './visitSource'

/** The entry that the address names. */
function linkedEntry() {
  const fragment = window.location.hash.slice(1)
  return FAQ_ENTRIES.find(({ id }) => id === fragment)?.id
}

/** Which questions are open. At first it is the one that the address names. */
function useOpenEntries() {
  const [linked] = useState(linkedEntry)
  const [open, setOpen] = useState<ReadonlySet<string>>(() => new Set(linked ? [linked] : []))

  useEffect(() => {
    if (!linked) return
    const frame = requestAnimationFrame(() =>
      document.getElementById(linked)?.scrollIntoView({
        behavior: prefersReducedMotion() ? 'auto' : 'smooth',
        block: 'center',
      }),
    )
    return () => cancelAnimationFrame(frame)
  }, [linked])

  const toggle = (id: string) =>
    setOpen((before) => {
      const next = new Set(before)
      if (!next.delete(id)) next.add(id)
      return next
    })
  return { open, toggle }
}

/** Reports a visit once, even if the language changes. */
function useVisitReport() {
  const { language } = useLanguage()
  const isReported = useRef(false)
  useEffect(() => {
    if (isReported.current) return
    isReported.current = true
    track('faq_page_opened', { source: visitSource(document.referrer, PUBLIC_SITE_ORIGIN), language })
  }, [language])
}

export function FaqPage() {
  const { language, t } = useLanguage()
  const text = useTexts(TEXTS)
  const { open, toggle } = useOpenEntries()
  useVisitReport()
  useHeadTags({
    title: t('seo.faq.title'),
    description: text.description,
    path: FAQ_PATH,
    schema: SCHEMAS[language],
  })
  return (
    <>
      <PublicHeader />
      <main id="main-content" tabIndex={-1} className="public-page faq-page">
        <h1>{text.heading}</h1>
        <p className="faq-page__intro">{text.intro}</p>
        {FAQ_CATEGORIES.map((category) => (
          <section key={category.id} aria-labelledby={`cat-${category.id}`}>
            <h2 id={`cat-${category.id}`}>{category.name[language]}</h2>
            <div className="surface-flat faq-page__entries">
              {category.entries.map((entry) => (
                <FaqItem
                  key={entry.id}
                  entry={entry}
                  isOpen={open.has(entry.id)}
                  onToggle={() => {
                    toggle(entry.id)
                    if (open.has(entry.id)) return
                    track('faq_question_expanded', { question_id: entry.id, category: category.id, language })
                  }}
                />
              ))}
            </div>
          </section>
        ))}
        <footer className="public-page__end">{text.disclaimer}</footer>
      </main>
    </>
  )
}
