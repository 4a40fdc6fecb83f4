// The exchange between what a person has on this device and what their account stores. Each owner of such data
// registers here and merges its own data. This file decides when that happens, for all of them.
import { phoneBridge } from '../../services/hosts/phoneBridge'
import { onReachabilityRecovered } from '../../services/backend/reachability'

export type SyncReason =
  /** A session begins, or an owner registers during one. */
  | 'begin'
  /** The person has changed something on this device. */
  | 'change'
  /** The person has come back to this page. */
  | 'look'
  | 'reconnection'

export interface SyncedData {
  /** Settles once everything that was changed until now was sent, or couldn't be. */
  sync: (reason: SyncReason) => Promise<unknown>
  /** The person has signed out: answers that are still on their way must be ignored. */
  end?: () => void
}

/** Somebody who comes back to the page again and again doesn't make it ask the account each time. */
export const LOOK_INTERVAL_MS = 60_000

const CHANGE_DELAY_MS = 800
/** Of two tabs, the visible one should merge first, because its messages are seen. */
const HIDDEN_DELAY_MS = 2000
/** A request that never ends must not block the others. */
const LONGEST_REQUEST_MS = 30_000

export const requestLimit = () => AbortSignal.timeout(LONGEST_REQUEST_MS)

const taking = new Set<SyncedData>()
const changed = new Set<SyncedData>()
let changeTimer: ReturnType<typeof setTimeout> | undefined
/** Null while nobody is signed in. */
let stopListening: (() => void) | null = null

const syncEach = (owners: Iterable<SyncedData>, reason: SyncReason) =>
  Promise.allSettled(Array.from(owners, (data) => data.sync(reason)))

/** Sends all changes now, without waiting for more. */
function sendChanged() {
  clearTimeout(changeTimer)
  const owners = [...changed]
  changed.clear()
  return syncEach(owners, 'change')
}

/** Sends everything before the person signs out, also what couldn't be sent earlier. */
export const sendAll = () => syncEach(taking, 'change')

/** To be called at each change. */
export function noteChange(data: SyncedData) {
  if (!stopListening || !taking.has(data)) return
  changed.add(data)
  clearTimeout(changeTimer)
  // A person who leaves the page may close it next.
  if (document.hidden) void sendChanged()
  else changeTimer = setTimeout(() => void sendChanged(), CHANGE_DELAY_MS)
}

/** Whether a change still has to be sent. */
export const isWaiting = (data: SyncedData) => changed.has(data)

/** Registers an owner of data. Returns a function that unregisters it. */
export function takePart(data: SyncedData): () => void {
  taking.add(data)
  if (stopListening) void data.sync('begin')
  return () => {
    taking.delete(data)
    changed.delete(data)
  }
}

function listen(): () => void {
  const look = () => void syncEach(taking, 'look')
  const leave = () => void sendChanged()
  const follow = (isInFront: boolean) => (isInFront ? look() : leave())
  const followPage = () => follow(!document.hidden)
  window.addEventListener('focus', look)
  window.addEventListener('pagehide', leave)
  document.addEventListener('visibilitychange', followPage)
  const stopPhone = phoneBridge.onActiveChange(follow)
  const reconnect = () => void syncEach(taking, 'reconnection')
  const stopReconnections = onReachabilityRecovered(() => {
    if (document.hidden) setTimeout(reconnect, HIDDEN_DELAY_MS)
    else reconnect()
  })
  return () => {
    window.removeEventListener('focus', look)
    window.removeEventListener('pagehide', leave)
    document.removeEventListener('visibilitychange', followPage)
    stopPhone()
    stopReconnections()
  }
}

/** To be called once a person is signed in and their data on this device is in place. */
export function openChannel() {
  stopListening ??= listen()
  void syncEach(taking, 'begin')
}

/** To be called before the person's data is removed. */
export function closeChannel() {
  if (!stopListening) return
  stopListening()
  stopListening = null
  clearTimeout(changeTimer)
  changed.clear()
  for (const { end } of taking) end?.()
}
