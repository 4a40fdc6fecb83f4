/** In the order of the menus. */
export const THEMES = {
  light: { label: { en: 'Linen', fr: 'Linen' }, background: '#f2ece2', accent: '#2563eb' },
  dark: { label: { en: 'Azure', fr: 'Azure' }, background: '#1a1d2e', accent: '#60a5fa' },
  shadow: { label: { en: 'Obsidian', fr: 'Obsidian' }, background: '#161618', accent: '#94a3b8' },
  green: { label: { en: 'Forest', fr: 'Forêt' }, background: '#151e18', accent: '#c9a840' },
} as const

export type ThemeKey = keyof typeof THEMES

export const THEME_KEYS = Object.keys(THEMES) as ThemeKey[]
export const defaultTheme: ThemeKey = 'light'

/** The theme of a stored or received text; null for one that names none. */
export function normalizeThemeKey(key: unknown): ThemeKey | null {
  if (key === 'gold') return 'shadow'
  return typeof key === 'string' && Object.hasOwn(THEMES, key) ? (key as ThemeKey) : null
}

/** The account menu has the settings, one entry for each theme, two languages and "Sign out". */
export const ACCOUNT_MENU_ITEM_COUNT = 1 + THEME_KEYS.length + 2 + 1
export const ACCOUNT_MENU_LANGUAGE_INDEX = 1 + THEME_KEYS.length
