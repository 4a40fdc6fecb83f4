import type { AuthDialogMode } from '../../data/windowEvents'
import { sendWindowEvent } from '../../services/windowEvents'

let openMode: AuthDialogMode | null = null

/** For any screen that needs an account. */
export const openAuth = (mode: AuthDialogMode, { email, reason }: { email?: string; reason?: string } = {}) =>
  sendWindowEvent('talvo-open-auth', { mode, email, reason })

/** Kept by the host of the dialog; null while none is open. */
export function setOpenAuthMode(mode: AuthDialogMode | null) {
  openMode = mode
}

export const isAuthModalOpen = () => openMode !== null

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
