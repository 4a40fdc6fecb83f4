import { THEMES, type ThemeKey } from '../../data/themes'
import { colorTextToHex } from '../../lib/color'

// The sign-in pages of the phone and of the desktop shell are outside our own page, so they get these colours from it.

export const SIGNIN_THEME_TOKENS = [
  '--panel-bg',
  '--panel-border',
  '--text-primary',
  '--text-muted',
  '--accent-blue',
  '--color-danger',
] as const

const FALLBACK_BACKGROUNDS = { light: '#ffffff', dark: '#161b22' }

export const colorSchemeFor = (theme: ThemeKey) => (theme === 'light' ? 'light' : 'dark')

export function currentTheme(): ThemeKey {
  const shown = typeof document === 'undefined' ? undefined : document.documentElement.dataset.theme
  return shown !== undefined && Object.hasOwn(THEMES, shown) ? (shown as ThemeKey) : 'dark'
}

function tokenValue(name: string): string {
  try {
    return getComputedStyle(document.documentElement).getPropertyValue(name).trim()
  } catch {
    return ''
  }
}

export const readThemeTokens = () =>
  Object.fromEntries(SIGNIN_THEME_TOKENS.map((name) => [name, tokenValue(name)])) as Record<
    (typeof SIGNIN_THEME_TOKENS)[number],
    string
  >

/** The colour of the toolbar above the sign-in page on the phone. */
export const browserToolbarColor = (theme: ThemeKey) =>
  colorTextToHex(tokenValue('--panel-bg')) ?? FALLBACK_BACKGROUNDS[colorSchemeFor(theme)]
