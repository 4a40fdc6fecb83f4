import { THEME_KEYS } from '../../data/themes'
import { useTheme } from '../../state/theme/ThemeProvider'
import { ThemeSwatch } from './ThemeSwatch'

/** A button for each theme. */
export function ThemeSwatches({ haveLabels }: { haveLabels?: boolean }) {
  const { theme, setTheme } = useTheme()
  return THEME_KEYS.map((key) => (
    <ThemeSwatch
      key={key}
      theme={key}
      isActive={key === theme}
      onPress={() => setTheme(key)}
      hasLabel={haveLabels}
    />
  ))
}
