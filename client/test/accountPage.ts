import { vi } from 'vitest'

const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms)

/** All listeners of a page, so that they can be removed before the next test. */
const listeners: [
  string,
  EventListenerOrEventListenerObject,
  AddEventListenerOptions | boolean | undefined,
][] = []

export function startBrowser(path = '/app') {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] })
  // Without a `BroadcastChannel`, other tabs learn of changes only through the storage: see `tellOtherTabs`.
  vi.stubGlobal('BroadcastChannel', undefined)
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  localStorage.clear()
  sessionStorage.clear()
  window.history.replaceState(null, '', path)
  const add = window.addEventListener.bind(window)
  vi.spyOn(window, 'addEventListener').mockImplementation((...given: Parameters<typeof add>) => {
    listeners.push(given as (typeof listeners)[number])
    add(...given)
  })
}

export function closeBrowser() {
  vi.restoreAllMocks()
  for (const given of listeners.splice(0)) window.removeEventListener(...given)
  vi.useRealTimers()
}

/** For tests of accounts: opens a page in the same browser as the earlier ones, but with its own memory. */
export async function openPage() {
  vi.resetModules()
  const [{ operations, startSession }, session, { accountState }, { onWindowEvent }, { apiFetch }, toasts] =
    await Promise.all([
      import('../src/state/auth/owner/startSession'),
      import('../src/state/session/session'),
      import('../src/state/auth/accountState'),
      import('../src/services/windowEvents'),
      import('../src/services/backend/apiFetch'),
      import('../src/state/toasts/toasts'),
    ])
  let dialogs = 0
  onWindowEvent('talvo-open-auth', () => {
    dialogs += 1
  })
  startSession()
  // On a busy machine, the code for accounts may take longer than the page.
  await vi.dynamicImportSettled()
  await pass()
  return {
    ...operations,
    apiFetch,
    /** "loading", "guest" or the id of the person. */
    person: () => session.personHere()?.user.id ?? session.currentSession.get().kind,
    account: () => accountState.get(),
    /** How often the sign-in dialog was opened. */
    dialogs: () => dialogs,
    toasts: () => toasts.toastStore.get().map(({ message }) => message),
  }
}

/** Everything in the browser's storage as one text, for searching. */
export const storedText = () =>
  [localStorage, sessionStorage].flatMap((storage) => Object.entries(storage).flat()).join('\n')

/** Sends the event that browsers send to all other tabs after a change. */
export async function tellOtherTabs(key = 'talvo_auth_session') {
  window.dispatchEvent(new StorageEvent('storage', { key, newValue: localStorage.getItem(key) }))
  await pass()
}
