import type { AuthDialogMode } from '../../data/windowEvents'
import { safeLocalStorage } from '../../services/storage/browserStorage'
import { sendWindowEvent } from '../../services/windowEvents'
import { heldReasonIfRecent } from '../heldData/manifest'

let openMode: AuthDialogMode | null = null

/** For any screen that needs an account. */
export const openAuth = (mode: AuthDialogMode, { email, reason }: { email?: string; reason?: string } = {}) =>
  sendWindowEvent('talvo-open-auth', { mode, email, reason })

/** Kept by the host of the dialog; null while none is open. */
export function setOpenAuthMode(mode: AuthDialogMode | null) {
  openMode = mode
}

export const isAuthModalOpen = () => openMode !== null

/** Why this device was signed out, for the dialog to say that signing in brings the data back. */
export const recentHoldReason = () => heldReasonIfRecent(safeLocalStorage(), Date.now())

let suspendedNoticeShown = false

/** An account that is suspended says so once, until a profile has loaded again. */
export function showSuspendedNoticeOnce(show: () => void) {
  if (suspendedNoticeShown) return
  suspendedNoticeShown = true
  show()
}

export function allowSuspendedNotice() {
  suspendedNoticeShown = false
}
