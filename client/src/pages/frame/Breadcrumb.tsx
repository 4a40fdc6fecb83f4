import type { ReactNode } from 'react'
import { useLanguage } from '../../state/language/LanguageProvider'
import './breadcrumb.css'

const NAMES = { en: 'Breadcrumb', fr: 'Fil d’Ariane' }

/** The path from the first page: a link for each step, and the page's own name. */
export function Breadcrumb({ children }: { children: ReactNode }) {
  const { language } = useLanguage()
  return (
    <nav className="breadcrumb" aria-label={NAMES[language]}>
      {children}
    </nav>
  )
}
