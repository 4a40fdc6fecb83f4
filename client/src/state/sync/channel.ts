// The one way between what a person has on this device and what their account keeps. Whoever owns such data takes part
// and brings its own together; when that happens is decided here, for all alike.
import { phoneBridge } from '../../services/hosts/phoneBridge'
import { onReachabilityRecovered } from '../../services/backend/reachability'

export type SyncReason =
  /** A session begins, or the owner joins one. */
  | 'begin'
  /** The person has changed something here. */
  | 'change'
  /** They are back on this page. */
  | 'look'
  | 'reconnection'

export interface SyncedData {
  /** Settles once all that was changed until now has been sent, or couldn't be. */
  sync: (reason: SyncReason) => Promise<unknown>
  /** The person is gone: what is still on its way is nobody's. */
  end?: () => void
}

const CHANGE_DELAY_MS = 800
/** Of two tabs the one in front merges first: what it has to tell is seen. */
const HIDDEN_DELAY_MS = 2000
/** A request that hangs must not keep the others waiting. */
const LONGEST_REQUEST_MS = 30_000

export const requestLimit = () => AbortSignal.timeout(LONGEST_REQUEST_MS)

const taking = new Set<SyncedData>()
const changed = new Set<SyncedData>()
let changeTimer: ReturnType<typeof setTimeout> | undefined
/** Null while nobody is signed in. */
let stopListening: (() => void) | null = null

const syncEach = (owners: Iterable<SyncedData>, reason: SyncReason) =>
  Promise.allSettled(Array.from(owners, (data) => data.sync(reason)))

/** Without the wait for further changes. */
function sendChanged() {
  clearTimeout(changeTimer)
  const owners = [...changed]
  changed.clear()
  return syncEach(owners, 'change')
}

/** Before the person leaves: everything, also what an earlier attempt couldn't send. */
export const sendAll = () => syncEach(taking, 'change')

/** To be called at each change. */
export function noteChange(data: SyncedData) {
  if (!stopListening || !taking.has(data)) return
  changed.add(data)
  clearTimeout(changeTimer)
  // Who hides the page may close it next.
  if (document.hidden) void sendChanged()
  else changeTimer = setTimeout(() => void sendChanged(), CHANGE_DELAY_MS)
}

/** Whether a change is still to be sent. */
export const isWaiting = (data: SyncedData) => changed.has(data)

/** Returns the function that ends it. */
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

/** Somebody is here, with their own data in its place. */
export function openChannel() {
  stopListening ??= listen()
  void syncEach(taking, 'begin')
}

/** Before the person's data goes. */
export function closeChannel() {
  if (!stopListening) return
  stopListening()
  stopListening = null
  clearTimeout(changeTimer)
  changed.clear()
  for (const { end } of taking) end?.()
}
