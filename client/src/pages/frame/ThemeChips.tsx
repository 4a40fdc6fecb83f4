import { useId } from 'react'
import { THEME_KEYS, THEMES } from '../../data/themes'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import { ThemeDot } from './ThemeDot'
import './themeChips.css'

/** All themes at once, for a menu that is open already. */
export function ThemeChips({ label }: { label: string }) {
  const { theme, setTheme } = useTheme()
  const { language } = useLanguage()
  const id = useId()
  return (
    <div role="group" aria-labelledby={id}>
      <p id={id}>{label}</p>
      <div className="theme-chips">
        {THEME_KEYS.map((key) => (
          <button key={key} type="button" aria-pressed={key === theme} onClick={() => setTheme(key)}>
            <ThemeDot theme={key} />
            {THEMES[key].label[language]}
          </button>
        ))}
      </div>
    </div>
  )
}
