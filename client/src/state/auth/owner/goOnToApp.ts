import { isWebRootPath } from '../../../services/auth/signinHost'
import { leavePage } from '../../../services/hosts/leavePage'
import { isNativeRuntime } from '../../../services/hosts/platform'
import { addressInApp } from '../../pendingTool/pendingTool'

/** Who signs in on the first page came for the application, or for one of its calculators. */
export function goOnToApp() {
  if (isWebRootPath({ pathname: window.location.pathname, native: isNativeRuntime() })) {
    leavePage(addressInApp())
  }
}
