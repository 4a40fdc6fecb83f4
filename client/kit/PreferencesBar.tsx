/*
 * Draws a row of controls for theme, language, font and colour cues, and stores no choice itself.
 * Each current value comes from a state hook, goes into a select or checkbox, and a change goes
 * straight back through that hook's setter. The next render then shows the new value.
 */
import { FONT_OPTIONS, type FontKey } from '../src/data/fonts'
import { THEME_KEYS, THEMES, type ThemeKey } from '../src/data/themes'
import type { Language } from '../src/lib/language'
import { useColorblindCues } from '../src/state/colorCues/ColorblindCuesProvider'
import { useFont } from '../src/state/font/FontProvider'
import { useLanguage } from '../src/state/language/LanguageProvider'
import { useTheme } from '../src/state/theme/ThemeProvider'

/**
 * `value` has to be one of the keys in `options`, because the select is controlled. The keys must
 * also differ, since they serve as React keys.
 */
interface ChoiceProps<T extends string> {
  label: string
  value: T
  options: readonly (readonly [value: T, label: string])[]
  onChoose: (value: T) => void
}

/**
 * The DOM hands back a plain string. The cast to T holds because the options rendered here all
 * take their values from `options`, which is typed with T.
 */
const Choice = <T extends string>({ label, value, options, onChoose }: ChoiceProps<T>) => (
  <label>
    {label}{' '}
    <select value={value} onChange={(event) => onChoose(event.target.value as T)}>
      {options.map(([key, name]) => (
        <option key={key} value={key}>
          {name}
        </option>
      ))}
    </select>
  </label>
)

/**
 * Theme names are read from `label.en`, so they stay English when the language changes.
 */
export function PreferencesBar() {
  const { theme, setTheme } = useTheme()
  const { font, setFont } = useFont()
  const { language, setLanguage } = useLanguage()
  const { colorblindCues, setColorblindCues } = useColorblindCues()
  return (
    <header className="kit-bar">
      <Choice<ThemeKey>
        label="Theme"
        value={theme}
        options={THEME_KEYS.map((key) => [key, THEMES[key].label.en] as const)}
        onChoose={setTheme}
      />
      <Choice<Language>
        label="Language"
        value={language}
        options={[
          ['en', 'English'],
          ['fr', 'Français'],
        ]}
        onChoose={setLanguage}
      />
      <Choice<FontKey>
        label="Font"
        value={font}
        options={FONT_OPTIONS.map(({ key, label }) => [key, label] as const)}
        onChoose={setFont}
      />
      <label>
        <input
          type="checkbox"
          checked={colorblindCues}
          onChange={(event) => setColorblindCues(event.target.checked)}
        />{' '}
        Colour cues
      </label>
    </header>
  )
}
