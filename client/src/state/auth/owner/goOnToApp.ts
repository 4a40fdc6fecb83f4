import { isWebRootPath } from '../../../services/auth/signinHost'
import { leavePage } from '../../../services/hosts/leavePage'
import { isNativeRuntime } from '../../../services/hosts/platform'
import { addressInApp } from '../../pendingTool/pendingTool'

let isGoing = false

/** The page is about to be left for the application: a message that is shown now would be lost. */
export const isGoingOnToApp = () => isGoing

/**
 * Anyone who signs in on the first page wants to get to the application, or to the calculator that they chose there.
 */
export function goOnToApp() {
  if (isWebRootPath({ pathname: window.location.pathname, native: isNativeRuntime() })) {
    isGoing = true
    leavePage(addressInApp())
  }
}
