import { DESKTOP_AGENT_MARKER, desktopBridge } from './desktopBridge'

// One bundle runs in a browser, in the phone app's web view and in the desktop shell.

/**
 * The phone app puts this object on the window before any script runs. The plugins' library builds on the same
 * one, but comes with the first plugin only: in a browser it would be dead weight.
 */
interface PhoneHost {
  isNativePlatform?(): boolean
  /** The plugins of this build of the app. */
  PluginHeaders?: { name: string }[]
}

const phoneHost = () => (globalThis as { Capacitor?: PhoneHost }).Capacitor

export function isPhoneApp(): boolean {
  try {
    return phoneHost()?.isNativePlatform?.() === true
  } catch {
    return false
  }
}

export const hasPhonePlugin = (name: 'Haptics' | 'LocalNotifications' | 'BiometricAuthNative') =>
  isPhoneApp() && phoneHost()?.PluginHeaders?.some((plugin) => plugin.name === name) === true

export const isDesktopShell = () => desktopBridge()?.isDesktop === true

export const isNativeRuntime = () => isPhoneApp() || isDesktopShell()

/** As it was when the page loaded: for what must not change its mind halfway, such as a sign-in. */
export const IS_NATIVE_APP = isPhoneApp()

const agent = typeof navigator === 'undefined' ? '' : (navigator.userAgent ?? '').toLowerCase()

/** The phone app or the desktop shell, which is known by its name even before its bridge is there. */
export const IS_NATIVE_CLIENT = IS_NATIVE_APP || agent.includes(DESKTOP_AGENT_MARKER)
