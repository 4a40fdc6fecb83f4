import { createStore, useStore } from '../../lib/store'

// Whether the backend can be reached right now. The device itself knows only whether there is a network, so every
// answer and every failed connection is reported here too.

const DEGRADED_FAILURE_COUNT = 2
const DEGRADED_CONFIRM_MS = 600

let deviceOnline = typeof navigator === 'undefined' || navigator.onLine !== false
/** Connections that failed since the last answer. */
let failureCount = 0
let degraded = false
let confirmation: ReturnType<typeof setTimeout> | undefined

/** What screens show. A single failure doesn't change it, since the next call often works. */
const impaired = createStore(!deviceOnline)
const recoveryListeners = new Set<() => void>()

function publish() {
  const before = impaired.get()
  const now = !deviceOnline || degraded
  impaired.set(now)
  if (!before || now) return
  for (const listener of Array.from(recoveryListeners)) {
    try {
      listener()
    } catch {
      // One listener failed. The others must still be called.
    }
  }
}

function forgetFailures() {
  failureCount = 0
  degraded = false
  clearTimeout(confirmation)
  confirmation = undefined
}

/** An answer arrived, whatever it says. */
export function markReachable() {
  forgetFailures()
  publish()
}

/** No connection could be made, or it was lost. */
export function markNetworkFailure() {
  failureCount += 1
  if (failureCount < DEGRADED_FAILURE_COUNT || degraded || confirmation !== undefined) return
  confirmation = setTimeout(() => {
    confirmation = undefined
    degraded = true
    publish()
  }, DEGRADED_CONFIRM_MS)
}

if (typeof window !== 'undefined') {
  window.addEventListener('offline', () => {
    deviceOnline = false
    publish()
  })
  window.addEventListener('online', () => {
    deviceOnline = true
    forgetFailures()
    publish()
  })
}

export const isDeviceOffline = () => !deviceOnline

/** For background work, which can simply wait for the next time. */
export const isOffline = isDeviceOffline

/** The strictest test: even a single failure counts, until the next answer. */
export const isConnectivityImpaired = () => !deviceOnline || degraded || failureCount > 0

export const useReachabilityDegraded = () => useStore(impaired)

/** Returns a function that stops listening. */
export function onReachabilityRecovered(listener: () => void) {
  recoveryListeners.add(listener)
  return () => {
    recoveryListeners.delete(listener)
  }
}
