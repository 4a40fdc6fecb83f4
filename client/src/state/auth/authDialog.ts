import type { AuthDialogMode } from '../../data/windowEvents'
import { sendWindowEvent } from '../../services/windowEvents'

let openMode: AuthDialogMode | null = null

/** Opens the sign-in dialog, for any screen that needs an account. */
export const openAuth = (mode: AuthDialogMode, { email, reason }: { email?: string; reason?: string } = {}) =>
  sendWindowEvent('talvo-open-auth', { mode, email, reason })

/** Only the component that shows the dialog calls this; null while the dialog is closed. */
export function setOpenAuthMode(mode: AuthDialogMode | null) {
  openMode = mode
}

export const isAuthModalOpen = () => openMode !== null

let suspendedNoticeShown = false

/** Shows the notice about a suspended account once, and again only after a profile could be loaded in between. */
export function showSuspendedNoticeOnce(show: () => void) {
  if (suspendedNoticeShown) return
  suspendedNoticeShown = true
  show()
}

export function allowSuspendedNotice() {
  suspendedNoticeShown = false
}
