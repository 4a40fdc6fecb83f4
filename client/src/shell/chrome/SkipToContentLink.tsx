import type { MouseEvent } from 'react'
import { useLocation } from 'react-router'
import { bilingual } from '../../lib/bilingual'
import { useTexts } from '../../state/language/useTexts'
import './skipLink.css'

const TEXTS = bilingual({ skip: { en: 'Skip to content', fr: 'Aller au contenu' } })
const CONTENT_ID = 'main-content'

function goToContent(event: MouseEvent) {
  const content = document.getElementById(CONTENT_ID)
  if (!content) return
  event.preventDefault()
  content.focus()
  content.scrollIntoView()
}

/** Lets people who use the keyboard skip the navigation. */
export function SkipToContentLink() {
  const text = useTexts(TEXTS)
  const { pathname, search } = useLocation()
  return (
    <a className="skip-link" href={`${pathname}${search}#${CONTENT_ID}`} onClick={goToContent}>
      {text.skip}
    </a>
  )
}
