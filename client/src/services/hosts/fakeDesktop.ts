import type { DesktopBridge } from './desktopBridge'

/**
 * For tests: puts the page into a desktop shell that only takes notes. `answers` holds what an operation resolves
 * to: `{ startBrowserSignin: { ok: true, port: 5000 } }`. It stands alone, so that a browser test can hand it to a
 * page before its first script, where it is found again as `window.fakeDesktop`.
 */
export function fakeDesktop(answers: Record<string, unknown> = {}) {
  const calls: { name: string; options: unknown[] }[] = []
  const listeners = new Map<string, (detail: unknown) => void>()
  const note =
    (name: string) =>
    (...options: unknown[]) => {
      calls.push({ name, options })
      return Promise.resolve(answers[name])
    }
  const follow = (name: string) => (listener: (detail: never) => void) => {
    listeners.set(name, listener as (detail: unknown) => void)
    return () => listeners.delete(name)
  }
  const operations = [
    'minimize',
    'maximize',
    'close',
    'openOAuthPopup',
    'focusOAuthPopup',
    'startBrowserSignin',
    'openBrowserSignin',
    'cancelBrowserSignin',
    'browserSigninExchanged',
  ]
  const bridge = {
    isDesktop: true,
    ...Object.fromEntries(operations.map((name) => [name, note(name)])),
    onBrowserSigninCallback: follow('onBrowserSigninCallback'),
    onBrowserSigninClosed: follow('onBrowserSigninClosed'),
  }
  const desktop = {
    calls,
    answers,
    /** Lets the page hear something: `send('onBrowserSigninClosed', { reason: 'timeout' })`. */
    send: (name: string, detail: unknown) => listeners.get(name)?.(detail),
    /** Back to a plain browser. */
    remove() {
      delete window.talvoDesktop
    },
  }
  window.talvoDesktop = bridge as unknown as DesktopBridge
  Object.assign(window, { fakeDesktop: desktop })
  return desktop
}
