import { isWebRootPath } from '../../../services/auth/signinHost'
import { leavePage } from '../../../services/hosts/leavePage'
import { isNativeRuntime } from '../../../services/hosts/platform'
import { addressInApp } from '../../pendingTool/pendingTool'

/**
 * Anyone who signs in on the first page wants to get to the application, or to the calculator that they chose there.
 */
export function goOnToApp() {
  if (isWebRootPath({ pathname: window.location.pathname, native: isNativeRuntime() })) {
    leavePage(addressInApp())
  }
}
