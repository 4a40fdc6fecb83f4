import { useState } from 'react'
import type { ActiveSessionsWire, SessionsEndedWire } from '../../../data/wire/account'
import { apiFetch } from '../../../services/backend/apiFetch'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useRequest } from '../../../state/request/useRequest'
import { isOfPersonHere } from '../../../state/session/session'
import { toast } from '../../../state/toasts/toasts'
import { TEXTS } from './texts'

/**
 * The devices on which this person is signed in. The list is loaded each time it comes into view. `onEnded` is called
 * once another session is over.
 */
export function useActiveSessions(isShown: boolean, onEnded: () => void) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { data, error, isLoading, reload } = useRequest(isShown ? 'sessions' : null, () =>
    apiFetch<ActiveSessionsWire>('/auth/sessions'),
  )
  const [ended, setEnded] = useState<readonly string[]>([])
  const [ending, setEnding] = useState<string | null>(null)
  const given = Array.isArray(data?.sessions) ? data.sessions : null
  const sessions = (given ?? []).filter(({ id }) => !ended.includes(id))
  const others = sessions.filter(({ isCurrent }) => !isCurrent)

  return {
    sessions,
    others,
    isLoading,
    hasFailed: error !== null || (data !== null && given === null),
    reload,
    /** The id of the session that is being ended, or "others". */
    ending,
    async end(id: string) {
      if (ending) return
      setEnding(id)
      const answer = await apiFetch(`/auth/sessions/${encodeURIComponent(id)}`, { method: 'DELETE' })
      setEnding(null)
      // A device that had just signed out itself is gone too, and took its data along.
      if (!answer.ok && answer.error.status !== 404) return
      setEnded((known) => [...known, id])
      onEnded()
      if (answer.ok && isOfPersonHere(answer)) toast.info(text.revoked)
    },
    async endOthers() {
      if (ending) return
      setEnding('others')
      const answer = await apiFetch<SessionsEndedWire>('/auth/sessions', { method: 'DELETE' })
      setEnding(null)
      // Anyone who has signed out meanwhile isn't told the result.
      if (!isOfPersonHere(answer)) return
      if (!answer.ok) return void toast.error(text.revokeOthersFailed)
      setEnded((known) => [...known, ...others.map(({ id }) => id)])
      onEnded()
      toast.info(text.othersRevoked(answer.data.revoked ?? 0))
    },
  }
}

export type ActiveSessions = ReturnType<typeof useActiveSessions>
