import { readStoredSession } from '../../services/auth/storedSession'
import { isAppLockEnabled } from '../../services/device/appLock'

/** Somebody's figures lie on this phone, and they have locked them. Known before their session is. */
export const startsLocked = () => isAppLockEnabled() && readStoredSession() !== null
