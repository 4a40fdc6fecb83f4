import { useLanguage } from '../../state/language/LanguageProvider'

/** Voice control finds a button by what is seen on it: `spoken` holds both the letters and the name. */
export const LANGUAGES = [
  { key: 'fr', sign: 'FR', name: 'Français', spoken: 'FR Français' },
  { key: 'en', sign: 'EN', name: 'English', spoken: 'EN English' },
] as const

/** The two languages are one switch with two sides: wherever it is pressed, the other one comes. */
export function useLanguageToggle() {
  const { language, setLanguage } = useLanguage()
  return { language, toggle: () => setLanguage(language === 'fr' ? 'en' : 'fr') }
}
