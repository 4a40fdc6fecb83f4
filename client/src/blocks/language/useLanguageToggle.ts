import { useLanguage } from '../../state/language/LanguageProvider'

export const LANGUAGES = [
  { key: 'fr', sign: 'FR', name: 'Français' },
  { key: 'en', sign: 'EN', name: 'English' },
] as const

/** The two languages are one switch with two sides: wherever it is pressed, the other one comes. */
export function useLanguageToggle() {
  const { language, setLanguage } = useLanguage()
  return { language, toggle: () => setLanguage(language === 'fr' ? 'en' : 'fr') }
}
