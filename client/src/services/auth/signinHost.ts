import { WEB_ROOT_PATH } from '../../data/paths'
import { DESKTOP_AGENT_MARKER, desktopBridge } from '../hosts/desktopBridge'
import { IS_NATIVE_APP } from '../hosts/platform'

const isDesktopAgent =
  typeof navigator !== 'undefined' && (navigator.userAgent ?? '').toLowerCase().includes(DESKTOP_AGENT_MARKER)

/** Says in the statistics where somebody signed in. */
export const SIGNIN_PLATFORM = isDesktopAgent ? 'desktop' : IS_NATIVE_APP ? 'android' : 'web'

/** The provider always lets the person choose the account. */
export const OAUTH_QUERY_PARAMS = { prompt: 'select_account' }

/** A sign-in that lands here goes on to the application. */
export const isWebRootPath = ({ pathname, native }: { pathname: string; native: boolean }) =>
  !native && pathname === WEB_ROOT_PATH

const OTHER = 'other'

/** A reason that the desktop shell reports, fit for the statistics. */
export const normalizeReasonCode = (value: unknown) =>
  typeof value === 'string' && /^[A-Z][A-Z0-9_]{0,39}$/.test(value) ? value : OTHER

const BROWSER_SIGNIN_OUTCOMES = [
  'exchanged',
  'timeout',
  'bounded',
  'cancelled',
  'superseded',
  'exchange-failed',
]

export const normalizeBrowserSigninOutcome = (value: unknown) =>
  BROWSER_SIGNIN_OUTCOMES.find((outcome) => outcome === value) ?? OTHER

/** Whether the desktop shell can sign in through the person's own browser. */
export function canUseBrowserSignin(): boolean {
  const bridge = desktopBridge()
  return Boolean(bridge?.startBrowserSignin && bridge.openBrowserSignin)
}

/** Where sign-in pages send the phone app back to. Any other address that says so is somebody else's. */
export const PHONE_OAUTH_REDIRECT = 'ca.talvo.app://auth/callback'
