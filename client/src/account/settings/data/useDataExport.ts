import { useState } from 'react'
import { API_BASE } from '../../../data/buildSettings'
import { bilingual } from '../../../lib/bilingual'
import { currentAccessToken } from '../../../services/auth/authClient'
import { sessionIdFromToken } from '../../../services/auth/tokenClaims'
import { saveFile } from '../../../services/files/saveFile'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { currentSessionId, personHere } from '../../../state/session/session'
import { exportErrorText } from '../../../texts/accounts/actions'

const DONE = bilingual({
  share: { en: 'Exported!', fr: 'Exporté\u00a0!' },
  download: { en: 'Downloaded!', fr: 'Téléchargé\u00a0!' },
})

type Outcome = { savedBy: keyof (typeof DONE)['en'] } | { failedWith: number }

/** Everything that the account holds, as a file. */
export function useDataExport() {
  const { language } = useLanguage()
  const [isBusy, setIsBusy] = useState(false)
  const [outcome, setOutcome] = useState<Outcome | null>(null)
  const fail = (status: number) => setOutcome({ failedWith: status })
  const isError = outcome !== null && 'failedWith' in outcome

  async function exportMyData() {
    if (isBusy) return
    setIsBusy(true)
    setOutcome(null)
    try {
      // Without a connection, an old token can't be renewed. The request below then fails, which the person is told.
      const token = (await currentAccessToken()) ?? personHere()?.access_token
      if (!token) return
      // Not through the usual client, which would parse the answer: the file must stay as it is.
      const answer = await fetch(`${API_BASE}/auth/export`, { headers: { Authorization: `Bearer ${token}` } })
      if (!answer.ok) return fail(answer.status)
      const file = await answer.blob()
      // They have signed out meanwhile: their file must not be given to the next person.
      if (sessionIdFromToken(token) !== currentSessionId()) return
      const saved = await saveFile(file, `talvo-data-${new Date().toISOString().slice(0, 10)}.json`)
      if (saved.ok) setOutcome({ savedBy: saved.via })
      else if (!saved.cancelled) fail(0)
    } catch {
      fail(0)
    } finally {
      setIsBusy(false)
    }
  }
  return {
    isBusy,
    outcome: outcome && {
      isError,
      text: isError ? exportErrorText(outcome.failedWith, language) : DONE[language][outcome.savedBy],
    },
    exportMyData,
  }
}

export type DataExport = ReturnType<typeof useDataExport>
