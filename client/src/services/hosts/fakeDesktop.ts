import type { DesktopBridge } from './desktopBridge'

/**
 * For tests: makes the page believe that it runs in a desktop shell, which only records the calls. `answers` holds what
 * each function resolves to: `{ startBrowserSignin: { ok: true, port: 5000 } }`. It uses nothing outside itself, so
 * that a browser test can add it to a page before the first script, as `window.fakeDesktop`.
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
    /** Sends the page an event: `send('onBrowserSigninClosed', { reason: 'timeout' })`. */
    send: (name: string, detail: unknown) => listeners.get(name)?.(detail),
    /** Makes the page a plain browser page again. */
    remove() {
      delete window.talvoDesktop
    },
  }
  window.talvoDesktop = bridge as unknown as DesktopBridge
  Object.assign(window, { fakeDesktop: desktop })
  return desktop
}
