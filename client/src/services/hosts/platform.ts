import { DESKTOP_AGENT_MARKER, desktopBridge } from './desktopBridge'

// One bundle runs in a browser, in the phone app's web view and in the desktop shell.

/**
 * The phone app puts this object on the window before any script runs. The plugins' library builds on the same
 * one, but comes with the first plugin only: in a browser it would be dead weight.
 */
interface PhoneHost {
  isNativePlatform?(): boolean
  getPlatform?(): string
  /** The plugins of this build of the app. */
  PluginHeaders?: { name: string }[]
}

/** No, where there is no phone app, and also where its object is broken. */
function askPhone(question: (host: PhoneHost) => boolean | undefined): boolean {
  try {
    const { Capacitor } = globalThis as { Capacitor?: PhoneHost }
    return Capacitor !== undefined && question(Capacitor) === true
  } catch {
    return false
  }
}

export const isPhoneApp = () => askPhone((host) => host.isNativePlatform?.())

export const hasPhonePlugin = (name: 'Haptics' | 'LocalNotifications' | 'BiometricAuthNative') =>
  isPhoneApp() && askPhone((host) => host.PluginHeaders?.some((plugin) => plugin.name === name))

export const isDesktopShell = () => desktopBridge()?.isDesktop === true

export const isNativeRuntime = () => isPhoneApp() || isDesktopShell()

/** As it was when the page loaded: for what must not change its mind halfway, such as a sign-in. */
export const IS_NATIVE_APP = isPhoneApp() || askPhone((host) => (host.getPlatform?.() ?? 'web') !== 'web')

const agent = typeof navigator === 'undefined' ? '' : (navigator.userAgent ?? '').toLowerCase()

/** The phone app or the desktop shell, which is known by its name even before its bridge is there. */
export const IS_NATIVE_CLIENT = IS_NATIVE_APP || agent.includes(DESKTOP_AGENT_MARKER)
