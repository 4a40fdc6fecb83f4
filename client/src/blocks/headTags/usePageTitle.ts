import { useEffect } from 'react'
import type { Bilingual } from '../../lib/bilingual'
import { useLanguage } from '../../state/language/LanguageProvider'

/** Names the page in the browser's tab and history. Returns the title in the current language. */
export function usePageTitle(title: Bilingual): string {
  const { language } = useLanguage()
  const shown = title[language]
  useEffect(() => {
    const before = document.title
    document.title = `${shown} — Talvo`
    return () => {
      document.title = before
    }
  }, [shown])
  return shown
}
