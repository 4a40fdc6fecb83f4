import { createContext, type ReactNode, useContext, useMemo } from 'react'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { useDevicePreference } from '../devicePreference'

export interface ColorblindCuesContextValue {
  /** Whether arrows and patterns are shown in addition to colours. */
  colorblindCues: boolean
  setColorblindCues: (on: boolean) => void
}

export const ColorblindCuesContext = createContext<ColorblindCuesContextValue>({
  colorblindCues: true,
  setColorblindCues: () => {},
})

const PREFERENCE = {
  key: STORAGE_KEYS.colorblindCues,
  read: (stored: string | null) => stored !== 'false',
  restoreEvent: 'talvo-restore-colorblind',
  accept: (detail: unknown) => (typeof detail === 'boolean' ? detail : null),
} as const

export function ColorblindCuesProvider({ children }: { children: ReactNode }) {
  const [colorblindCues, setColorblindCues] = useDevicePreference<boolean>(PREFERENCE)
  const value = useMemo(() => ({ colorblindCues, setColorblindCues }), [colorblindCues, setColorblindCues])
  return <ColorblindCuesContext value={value}>{children}</ColorblindCuesContext>
}

export const useColorblindCues = () => useContext(ColorblindCuesContext)
