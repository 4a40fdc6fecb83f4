import { APP_PATH } from '../../../data/paths'
import { isWebRootPath } from '../../../services/auth/signinHost'
import { leavePage } from '../../../services/hosts/leavePage'
import { isNativeRuntime } from '../../../services/hosts/platform'

/** Who signs in on the first page came for the application. */
export function goOnToApp() {
  if (isWebRootPath({ pathname: window.location.pathname, native: isNativeRuntime() })) leavePage(APP_PATH)
}
