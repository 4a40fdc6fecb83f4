import { STORAGE_KEYS } from '../../../data/storageKeys'
import { authClient } from '../../../services/auth/authClient'
import { readStoredSession } from '../../../services/auth/storedSession'
import { removeKey, safeLocalStorage } from '../../../services/storage/browserStorage'
import { storedLanguage } from '../../../services/storage/storedLanguage'
import { SESSION_TEXTS } from '../../../texts/accounts/session'
import type { HoldReason } from '../../heldData/manifest'
import { notify } from '../../questions/questions'
import { personHere, showGuest } from '../../session/session'
import { areFiguresAside, ownerOfFigures } from '../../session/steps/figures'
import { endSession } from '../../session/steps/order'
import { toast } from '../../toasts/toasts'
import { revokeWidgetAccess } from '../../widget/widgetAccess'
import type { LogoutOptions } from '../authContext'
import { isAuthModalOpen, openAuth, showSuspendedNoticeOnce } from '../authDialog'

/** The sign-in service is told last, and in the background: it may be out of reach, and the person is gone anyway. */
export async function leaveService(scope: 'local' | 'global' = 'local') {
  const stored = readStoredSession()
  // At once, so that neither a reload nor another tab finds the session meanwhile.
  removeKey(safeLocalStorage(), STORAGE_KEYS.authSession)
  try {
    const client = await authClient()
    await client?.signOut({ scope: 'local' })
    if (stored) await client?.admin.signOut(stored.access_token, scope)
  } catch {
    // On this device it is over all the same.
  }
}

export async function logout({ keepData = false, everywhere = false }: LogoutOptions = {}) {
  const person = personHere()
  // It still goes out in the person's name.
  if (everywhere) void revokeWidgetAccess()
  if (person) endSession(person.user.id, keepData ? 'ended' : 'chosen')
  await leaveService(everywhere ? 'global' : 'local')
}

export const openSigninDialog = () => {
  if (!isAuthModalOpen()) openAuth('login')
}

/** Once a page: the storage refuses to put the figures aside, so they stay in view. */
let hasToldOfFigures = false

/** For an end that nobody here chose. Returns whether the figures wait for the person's return. */
export function putSessionAside(userId: string, reason: HoldReason): boolean {
  const { figures } = endSession(userId, reason)
  if (figures === 'stuck' && !hasToldOfFigures) {
    hasToldOfFigures = true
    toast.info(SESSION_TEXTS[storedLanguage()].signedOutKept)
  }
  // Another tab may have put them aside, or have signed out by choice: then there is nothing to come back to.
  return areFiguresAside(userId)
}

export async function endSessionInvoluntarily(reason: HoldReason): Promise<boolean> {
  const userId = personHere()?.user.id ?? ownerOfFigures()
  const isAside = userId !== null && putSessionAside(userId, reason)
  if (isAside) openSigninDialog()
  else showGuest()
  void leaveService()
  return isAside
}

export function endSuspendedSession(userId: string) {
  putSessionAside(userId, 'ended')
  void leaveService('global')
  const locale = storedLanguage()
  const { suspendedTitle: title, suspended: message } = SESSION_TEXTS[locale]
  showSuspendedNoticeOnce(() => void notify({ tone: 'danger', locale, title, message }))
}
