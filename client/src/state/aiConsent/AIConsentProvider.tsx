import { createContext, type ReactNode, useCallback, useContext, useMemo } from 'react'
import { useStoredRecord } from '../../lib/useStoredRecord'
import { useOtherFigures } from '../session/personalFigures'
import {
  AI_CONSENT_STORAGE_KEY,
  type AIConsentRecord,
  clearAIConsentRecord,
  readAIConsentRecord,
  writeAIConsentRecord,
} from './aiConsentRecord'

interface AIConsentContextValue {
  record: AIConsentRecord | null
  hasGranted: boolean
  /** Whether the person has agreed or declined; false until they were asked. */
  hasChoice: boolean
  grant: () => AIConsentRecord
  decline: () => AIConsentRecord
  revoke: () => void
}

const AIConsentContext = createContext<AIConsentContextValue | null>(null)

/**
 * Whether the assistant may be told what a person holds. People are asked before their first question, and again after
 * a year.
 */
export function AIConsentProvider({ children }: { children: ReactNode }) {
  const [record, setRecord] = useStoredRecord(AI_CONSENT_STORAGE_KEY, readAIConsentRecord)
  // The consent belongs to the person whose holdings it is about, so it changes when another person signs in.
  useOtherFigures(useCallback(() => setRecord(readAIConsentRecord()), [setRecord]))

  const value = useMemo<AIConsentContextValue>(() => {
    const answer = (choice: AIConsentRecord['choice']) => {
      const next = writeAIConsentRecord(choice)
      setRecord(next)
      return next
    }
    return {
      record,
      hasGranted: record?.choice === 'granted',
      hasChoice: record !== null,
      grant: () => answer('granted'),
      decline: () => answer('declined'),
      revoke() {
        clearAIConsentRecord()
        setRecord(null)
      },
    }
  }, [record, setRecord])
  return <AIConsentContext value={value}>{children}</AIConsentContext>
}

export function useAIConsent(): AIConsentContextValue {
  const value = useContext(AIConsentContext)
  if (!value) throw new Error('useAIConsent must be used within an <AIConsentProvider>')
  return value
}
