import { THEMES, type ThemeKey } from '../../data/themes'
import './theme.css'

/** A theme at a glance: its accent over its background. */
export function ThemeSquare({ theme }: { theme: ThemeKey }) {
  const { accent, background } = THEMES[theme]
  return (
    <span
      className="theme-square"
      aria-hidden
      style={{ '--theme-accent': accent, '--theme-background': background }}
    />
  )
}
