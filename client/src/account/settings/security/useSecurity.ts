import { useState } from 'react'
import { useEmailVerification } from '../../emailVerification/useEmailVerification'
import { useAccountDeletion } from '../data/useAccountDeletion'
import { useDataExport } from '../data/useDataExport'
import { useActiveSessions } from './useActiveSessions'
import { useEmailChange } from './useEmailChange'
import { usePasswordReset } from './usePasswordReset'
import { useSecondFactor } from './useSecondFactor'

/** What the security tab remembers while the dialog is open, also when another tab shows. */
export function useSecurity(isShown: boolean) {
  // Whoever ends another session also ends the links that were asked for before: to a new address, and to a new
  // password. So does a second factor, which ends the other sessions too.
  const [linksEnded, setLinksEnded] = useState(0)
  const noteLinksEnded = () => setLinksEnded((times) => times + 1)
  const activeSessions = useActiveSessions(isShown, noteLinksEnded)
  return {
    emailChange: useEmailChange(linksEnded),
    verification: useEmailVerification(),
    passwordReset: usePasswordReset(linksEnded),
    secondFactor: useSecondFactor(() => {
      activeSessions.reload()
      noteLinksEnded()
    }),
    activeSessions,
    dataExport: useDataExport(),
    deletion: useAccountDeletion(),
  }
}

export type Security = ReturnType<typeof useSecurity>
