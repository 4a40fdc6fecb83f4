import { createContext, type ReactNode, useContext } from 'react'
import type { Language } from '../../lib/language'

export interface LanguageContextValue {
  language: Language
  setLanguage: (language: Language) => void
}

export const LanguageContext = createContext<LanguageContextValue | null>(null)

export function LanguageProvider({ children }: { children: ReactNode }) {
  return children
}

/** Nothing outside a provider: for pieces of the kit that must also render without one. */
export const useLanguageOptional = () => useContext(LanguageContext)

export function useLanguage(): LanguageContextValue {
  const value = useLanguageOptional()
  if (!value) throw new Error('useLanguage must be used within a LanguageProvider')
  return value
}
