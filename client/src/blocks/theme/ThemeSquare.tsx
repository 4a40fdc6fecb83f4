import { THEMES, type ThemeKey } from '../../data/themes'
import './theme.css'

/** A small picture of a theme: its accent colour on its background. */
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
