import { type ComponentType, useEffect, useLayoutEffect, useState } from 'react'
import type { WindowEvents } from '../../data/windowEvents'
import { errorMessage } from '../../services/backend/errorCatalogue'
import { storedLanguage } from '../../services/storage/storedLanguage'
import { onWindowEvent } from '../../services/windowEvents'
import { useAuth } from '../../state/auth/authContext'
import { toast } from '../../state/toasts/toasts'
import { returnToContent } from '../../ui/overlay/focus'

export type AuthRequest = WindowEvents['talvo-open-auth']

export interface AuthDialogProps {
  request: AuthRequest
  onClose: () => void
}

const MODES: readonly unknown[] = ['login', 'signup']

const SIGN_IN: AuthRequest = { mode: 'login' }

/**
 * Opens the sign-in dialog when another part of the application asks for it, and for a sign-in that waits for its code.
 * Mounted once.
 */
export function AuthDialogHost() {
  const { secondFactor } = useAuth()
  const [asked, setAsked] = useState<{ request: AuthRequest; count: number } | null>(null)
  const [Dialog, setDialog] = useState<ComponentType<AuthDialogProps> | null>(null)

  // A layout effect, so that it listens before other effects run: one of them opens the dialog at once if a session has
  // ended.
  useLayoutEffect(
    () =>
      onWindowEvent('talvo-open-auth', (request) => {
        if (!MODES.includes(request?.mode)) return
        setAsked((last) => ({ request, count: (last?.count ?? 0) + 1 }))
      }),
    [],
  )
  // After a long absence, the dialog promises the person their figures before the service says that the account is gone.
  useEffect(() => onWindowEvent('talvo-account-deleted', () => setAsked(null)), [])

  const isWanted = asked !== null || secondFactor !== null
  useEffect(() => {
    if (!isWanted || Dialog) return
    import('./AuthDialog').then(
      ({ AuthDialog }) => setDialog(() => AuthDialog),
      () => {
        toast.error(errorMessage('NETWORK_ERROR', storedLanguage(), 'auth_signin'))
        setAsked(null)
      },
    )
  }, [isWanted, Dialog])

  // The button that opened the dialog disappears when somebody signs in.
  useEffect(() => (isWanted ? returnToContent : undefined), [isWanted])

  if (!isWanted || !Dialog) return null
  return <Dialog key={asked?.count} request={asked?.request ?? SIGN_IN} onClose={() => setAsked(null)} />
}
