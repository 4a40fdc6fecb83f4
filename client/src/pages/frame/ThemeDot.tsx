import { THEMES, type ThemeKey } from '../../data/themes'
import './themeDot.css'

/** A theme at a glance: its background in a ring of its accent. */
export const ThemeDot = ({ theme }: { theme: ThemeKey }) => (
  <span
    className="theme-dot"
    aria-hidden
    style={{ '--theme-accent': THEMES[theme].accent, '--theme-background': THEMES[theme].background }}
  />
)
