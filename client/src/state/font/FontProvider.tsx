import { createContext, type ReactNode, useContext, useLayoutEffect, useMemo } from 'react'
import { FONT_STACKS, type FontKey, isFontKey } from '../../data/fonts'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { useDevicePreference } from '../devicePreference'

export interface FontContextValue {
  font: FontKey
  setFont: (font: FontKey) => void
}

export const FontContext = createContext<FontContextValue>({ font: 'inter', setFont: () => {} })

const accept = (key: unknown) => (isFontKey(key) ? key : null)

const PREFERENCE = {
  key: STORAGE_KEYS.font,
  read: (stored: string | null) => accept(stored) ?? 'inter',
  restoreEvent: 'talvo-restore-font',
  accept,
} as const

export function FontProvider({ children }: { children: ReactNode }) {
  const [font, setFont] = useDevicePreference<FontKey>(PREFERENCE)

  useLayoutEffect(() => {
    const { style } = document.documentElement
    style.setProperty('--font-family', FONT_STACKS[font])
    style.setProperty('--font-display', FONT_STACKS[font])
  }, [font])

  const value = useMemo(() => ({ font, setFont }), [font, setFont])
  return <FontContext value={value}>{children}</FontContext>
}

export const useFont = () => useContext(FontContext)
