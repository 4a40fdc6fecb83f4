import { readStoredSession } from '../../services/auth/storedSession'
import { isAppLockEnabled } from '../../services/device/appLock'

/**
 * Whether the app starts locked: the lock is on, and a person is signed in. This is known before their session has been
 * checked.
 */
export const startsLocked = () => isAppLockEnabled() && readStoredSession() !== null
