import { WEB_ROOT_PATH } from '../../data/paths'
import { DESKTOP_AGENT_MARKER, desktopBridge } from '../hosts/desktopBridge'
import { IS_NATIVE_APP } from '../hosts/platform'

const isDesktopAgent =
  typeof navigator !== 'undefined' && (navigator.userAgent ?? '').toLowerCase().includes(DESKTOP_AGENT_MARKER)

/** The kind of device on which a person signed in, for the statistics. */
export const SIGNIN_PLATFORM = isDesktopAgent ? 'desktop' : IS_NATIVE_APP ? 'android' : 'web'

/** Makes the provider always ask which account to use. */
export const OAUTH_QUERY_PARAMS = { prompt: 'select_account' }

/** A person who returns here from a sign-in page is led on to the application. */
export const isWebRootPath = ({ pathname, native }: { pathname: string; native: boolean }) =>
  !native && pathname === WEB_ROOT_PATH

const OTHER = 'other'

/** A reason that the desktop shell reports, in a form that the statistics accept. */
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

/** Sign-in pages return to the phone app at this address. Others that look like such a return don't come from them. */
export const PHONE_OAUTH_REDIRECT = 'ca.talvo.app://auth/callback'
