import type { Bilingual } from '../../lib/bilingual'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useHeadTags } from './useHeadTags'

/** Names the page in the browser's tab and history. Returns the title in the current language. */
export function usePageTitle(title: Bilingual, path?: string): string {
  const { language } = useLanguage()
  const shown = title[language]
  useHeadTags({ title: `${shown} — Talvo`, path })
  return shown
}
