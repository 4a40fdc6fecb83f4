import { THEMES, type ThemeKey } from '../../data/themes'
import { useLanguage } from '../../state/language/LanguageProvider'
import './theme.css'
import { ThemeSquare } from './ThemeSquare'

interface ThemeSwatchProps {
  theme: ThemeKey
  isActive: boolean
  onPress: () => void
  hasLabel?: boolean
}

/** The button that chooses one theme. */
export function ThemeSwatch({ theme, isActive, onPress, hasLabel = true }: ThemeSwatchProps) {
  const { language } = useLanguage()
  const { accent } = THEMES[theme]
  const label = THEMES[theme].label[language]
  return (
    <button
      type="button"
      className="theme-swatch"
      data-labelled={hasLabel || undefined}
      aria-pressed={isActive}
      aria-label={label}
      title={label}
      style={{ '--theme-accent': accent }}
      onClick={onPress}
    >
      <ThemeSquare theme={theme} />
      {hasLabel && <span>{label}</span>}
    </button>
  )
}
