import { useEmailVerification } from '../../emailVerification/useEmailVerification'
import { useAccountDeletion } from '../data/useAccountDeletion'
import { useDataExport } from '../data/useDataExport'
import { useActiveSessions } from './useActiveSessions'
import { useEmailChange } from './useEmailChange'
import { usePasswordReset } from './usePasswordReset'
import { useSecondFactor } from './useSecondFactor'

/** What the security tab remembers while the dialog is open, also when another tab shows. */
export function useSecurity(isShown: boolean) {
  const emailChange = useEmailChange()
  // Ending the other sessions also cancels a change of address whose link hasn't been opened. So does a second factor,
  // which ends them too.
  const activeSessions = useActiveSessions(isShown, emailChange.forgetSent)
  return {
    emailChange,
    verification: useEmailVerification(),
    passwordReset: usePasswordReset(),
    secondFactor: useSecondFactor(() => {
      activeSessions.reload()
      emailChange.forgetSent()
    }),
    activeSessions,
    dataExport: useDataExport(),
    deletion: useAccountDeletion(),
  }
}

export type Security = ReturnType<typeof useSecurity>
