import type { Language } from '../../lib/language'

/** What the shell's own sign-in pages need, to look like the application. */
interface SigninLook {
  lang: Language
  tokens: Record<string, string>
  strings: Record<string, string>
}

type SigninWindowAnswer = { backUsed?: boolean } & (
  | { status: 'success'; code?: string }
  | { status: 'cancelled' | 'browser' }
  | { status: 'failed'; reason?: string }
)

/** What the desktop shell adds to the window. An older shell may lack any of these functions. */
export interface DesktopBridge {
  isDesktop: boolean
  minimize?(): void
  maximize?(): void
  close?(): void
  openOAuthPopup?(
    url: string,
    returnAddress: string,
    options: SigninLook & { scheme: 'light' | 'dark'; providerLabel: string },
  ): Promise<SigninWindowAnswer>
  focusOAuthPopup?(): void
  /** Opens a port on this machine, to which the person's own browser then sends its answer. */
  startBrowserSignin?(look: SigninLook): Promise<{ ok: boolean; port?: number }>
  openBrowserSignin?(url: string): Promise<{ ok: boolean }>
  cancelBrowserSignin?(): void
  browserSigninExchanged?(succeeded: boolean): void
  /** Both return a function that stops listening. */
  onBrowserSigninCallback?(listener: (answer: { code?: string }) => void): () => void
  onBrowserSigninClosed?(listener: (answer: { reason?: string }) => void): () => void
}

declare global {
  interface Window {
    talvoDesktop?: DesktopBridge
  }
}

/** The desktop shell adds this name to the browser's user-agent text. */
export const DESKTOP_AGENT_MARKER = 'talvo-desktop'

export const desktopBridge = (): DesktopBridge | undefined =>
  typeof window === 'undefined' ? undefined : window.talvoDesktop
