import { createContext, type ReactNode, useContext, useLayoutEffect, useMemo } from 'react'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { defaultTheme, normalizeThemeKey, type ThemeKey } from '../../data/themes'
import { track } from '../../services/analytics/track'
import { useDevicePreference } from '../devicePreference'
import { usePhoneStatusBar } from './usePhoneStatusBar'

export interface ThemeContextValue {
  theme: ThemeKey
  setTheme: (theme: ThemeKey) => void
}

export const ThemeContext = createContext<ThemeContextValue>({ theme: defaultTheme, setTheme: () => {} })

const PREFERENCE = {
  key: STORAGE_KEYS.theme,
  read: (stored: string | null) => normalizeThemeKey(stored) ?? defaultTheme,
  restoreEvent: 'talvo-restore-theme',
  accept: normalizeThemeKey,
} as const

export function ThemeProvider({ children }: { children: ReactNode }) {
  const [theme, change] = useDevicePreference<ThemeKey>(PREFERENCE)

  useLayoutEffect(() => {
    document.documentElement.dataset.theme = theme
  }, [theme])
  usePhoneStatusBar(theme)

  const value = useMemo<ThemeContextValue>(
    () => ({
      theme,
      setTheme: (next) => {
        if (next !== theme) track('theme_changed', { theme: next })
        change(next)
      },
    }),
    [theme, change],
  )
  return <ThemeContext value={value}>{children}</ThemeContext>
}

export const useTheme = () => useContext(ThemeContext)
