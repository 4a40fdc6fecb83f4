import { useLanguage } from '../../state/language/LanguageProvider'

/**
 * For voice control, a button's accessible name must contain its visible text, so `spoken` has both the letters and the
 * name.
 */
export const LANGUAGES = [
  { key: 'fr', sign: 'FR', name: 'Français', spoken: 'FR Français' },
  { key: 'en', sign: 'EN', name: 'English', spoken: 'EN English' },
] as const

/** Both language buttons are one switch: a press on either of them changes to the other language. */
export function useLanguageToggle() {
  const { language, setLanguage } = useLanguage()
  return { language, toggle: () => setLanguage(language === 'fr' ? 'en' : 'fr') }
}
