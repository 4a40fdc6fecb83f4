import { isConnectivityImpaired } from '../../services/backend/reachability'
import { storedLanguage } from '../../services/storage/storedLanguage'
import { toast } from './toasts'

export const ERROR_TOAST_THROTTLE_MS = 3_000

let lastErrorToastAt = Number.NEGATIVE_INFINITY

/** For failures in the background: shows only one at a time, and none that the offline banner already explains. */
export function throttledErrorToast(message: string) {
  const now = Date.now()
  if (isConnectivityImpaired() || now - lastErrorToastAt < ERROR_TOAST_THROTTLE_MS) return
  lastErrorToastAt = now
  toast.error(message)
}

const SIGNED_OUT = {
  en: 'Signed out. Your portfolio is safe on this device. Sign in again to resume syncing.',
  fr: 'Session terminée. Votre portefeuille est intact sur cet appareil. Reconnectez-vous pour reprendre la synchronisation.',
}

let signedOutToastShown = false

export function showSignedOutToastOnce() {
  if (signedOutToastShown) return
  signedOutToastShown = true
  toast.info(SIGNED_OUT[storedLanguage()])
}
