// How the application may look, for every place that offers the choice.
import type { CSSProperties } from 'react'
import { THEME_KEYS, THEMES } from '../../data/themes'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'

export function useThemeChoices() {
  const { theme, setTheme } = useTheme()
  return THEME_KEYS.map((key) => {
    const { label, accent, background } = THEMES[key]
    return {
      key,
      label,
      isChosen: key === theme,
      choose: () => setTheme(key),
      /** For a square in the theme's two colours. */
      colors: { '--theme-accent': accent, '--theme-background': background } as CSSProperties,
    }
  })
}

const LANGUAGES = [
  { key: 'fr', sign: 'FR', name: 'Français' },
  { key: 'en', sign: 'EN', name: 'English' },
] as const

export function useLanguageChoices() {
  const { language, setLanguage } = useLanguage()
  // One switch with two sides: wherever it is pressed, the other language comes.
  const choose = () => setLanguage(language === 'fr' ? 'en' : 'fr')
  return LANGUAGES.map((one) => ({ ...one, isChosen: one.key === language, choose }))
}
