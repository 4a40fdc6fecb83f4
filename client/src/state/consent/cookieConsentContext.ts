import { createContext, useContext } from 'react'
import type { ConsentChoice, ConsentRecord, ConsentSource } from './consentRecord'

export interface CookieConsentContextValue {
  record: ConsentRecord | null
  hasChoice: boolean
  update: (choice: ConsentChoice, source: ConsentSource) => ConsentRecord
}

export const CookieConsentContext = createContext<CookieConsentContextValue | null>(null)

export function useCookieConsent(): CookieConsentContextValue {
  const value = useContext(CookieConsentContext)
  if (!value) throw new Error('useCookieConsent must be used within a <CookieConsentProvider>')
  return value
}

/** For components that also work without the provider. It is null there. */
export const useCookieConsentOptional = () => useContext(CookieConsentContext)
