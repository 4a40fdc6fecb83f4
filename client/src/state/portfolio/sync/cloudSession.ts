import { STORAGE_KEYS } from '../../../data/storageKeys'
import type { Store } from '../../../lib/store'
import type { ApiError } from '../../../services/backend/apiResult'
import { removeKey, readKey, safeLocalStorage, writeKey } from '../../../services/storage/browserStorage'
import { storedLanguage } from '../../../services/storage/storedLanguage'
import { personHere } from '../../session/session'
import { inOneTab } from '../../sync/oneTab'
import { noteSyncSwitch } from '../../sync/switches'
import { throttledErrorToast } from '../../toasts/notices'
import { toast } from '../../toasts/toasts'
import { isPristineDefaultPortfolio, restorePortfolio, selectPortfolio } from '../collection'
import { type CloudDeleteResult, detachPortfoliosFromCloud } from '../detachFromCloud'
import {
  type CloudSnapshot,
  listArrivedPortfolios,
  type ReconcileResult,
  remotelyDeletedPortfolios,
} from '../merge/reconcile'
import { createSyncGate } from '../syncMarks'
import type { PortfolioCollection } from '../types'
import { announceArrivals, announceMerges, announceRemovals, withoutMerges } from './announcements'
import { cloudDeleteMessage, parseCloudDeleteResult } from './cloudErasure'
import type { CloudSync, DevicePortfolios, SyncState } from './cloudSync'
import { eraseCloudData, portfolioCloud } from './portfolioCloud'
import { createPortfolioSync, type PortfolioCloud, type SyncOutcome } from './portfolioSync'
import { createRunSchedule } from './runSchedule'
import { TEXTS } from './texts'

const LOOK_INTERVAL_MS = 30_000
/** Devices that have overwritten each other would do so again if they came back in step. */
const SPREAD_MS = 1500

/** The operators have switched the sync off, or suspended the account. */
const NO_RELOAD_HELPS = ['SERVICE_UNAVAILABLE', 'ACCOUNT_SUSPENDED']

const OFF = { syncEnabled: false, syncStatus: 'idle', cloudAnswer: null } as const

const text = () => TEXTS[storedLanguage()]

const OVER: ApiError = {
  status: 0,
  code: 'AUTH_REQUIRED',
  message: '',
  devMessage: 'The session is over.',
  retryable: true,
}

const readSwitch = () => readKey(safeLocalStorage(), STORAGE_KEYS.syncEnabled)
const writeSwitch = (on: boolean) => void writeKey(safeLocalStorage(), STORAGE_KEYS.syncEnabled, String(on))

/** Another device has portfolios there, or had. */
const isInUse = ({ rows, deleted = [] }: CloudSnapshot) =>
  deleted.length > 0 || rows.some(({ sync_enabled }) => sync_enabled)

/** Nobody's answer is taken and nothing is sent once the person has gone. */
const cloudWhile = (
  isHere: () => boolean,
  beforePush: () => void,
  onUnread: (error: ApiError) => void,
): PortfolioCloud => ({
  async pull() {
    const snapshot = isHere() ? await portfolioCloud.pull(onUnread) : null
    return isHere() ? snapshot : null
  },
  async push(row) {
    if (!isHere()) return { ok: false, error: OVER }
    beforePush()
    return portfolioCloud.push(row)
  },
  remove: async (cloudId) => isHere() && portfolioCloud.remove(cloudId),
  restore: async (cloudId) => isHere() && portfolioCloud.restore(cloudId),
})

/** The sync of one person's portfolios for as long as they are here. */
function openCloudSession(device: DevicePortfolios, state: Store<SyncState>, hasMore: () => boolean) {
  const userId = personHere()?.user.id
  let isOpen = true
  /** Whatever an earlier session still waits for is void. */
  const isHere = () => isOpen && personHere()?.user.id === userId
  const patch = (changes: Partial<SyncState>) => state.set((current) => ({ ...current, ...changes }))
  const gate = createSyncGate(LOOK_INTERVAL_MS, () => performance.now() + LOOK_INTERVAL_MS)
  const schedule = createRunSchedule(() => void catchUp())
  /** The message of a failure that goes on: once is enough. */
  let toldFailure = ''
  /** Why the cloud couldn't be read the last time that it couldn't. */
  let unread: ApiError | null = null
  const noteUnread = (error: ApiError) => {
    unread = error
  }
  /** What was there at the sign-in is no news. */
  let announcesArrivals = false
  /** Also while the last run of a sync that was switched off is under way. */
  let isWanted = false
  /** Whether the cloud is in use has been found out. */
  let hasBegun = false
  /** What was read to find that out. */
  let firstReading: CloudSnapshot | null = null

  const change = (update: (current: PortfolioCollection) => PortfolioCollection) => {
    if (isHere()) device.change(update)
  }

  function tell(result: ReconcileResult, before: PortfolioCollection) {
    if (!isHere()) return
    patch({ cloudAnswer: null })
    if (result.portfolioSyncDisabledRemotely) {
      isWanted = false
      if (state.get().syncEnabled) toast.info(text().erasedElsewhere)
      removeKey(safeLocalStorage(), STORAGE_KEYS.syncEnabled)
      patch(OFF)
      return
    }
    /** An answer to a notice is a change of the person's. */
    const answer = (update: (current: PortfolioCollection) => PortfolioCollection) => {
      change(update)
      void run()
    }
    announceMerges(result.merges, () => answer((current) => withoutMerges(current, result.merges, before)))
    announceArrivals(listArrivedPortfolios(result, announcesArrivals), (id) =>
      change((current) => selectPortfolio(current, id)),
    )
    announceRemovals(remotelyDeletedPortfolios(result), (id) =>
      answer((current) => restorePortfolio(current, id)),
    )
    announcesArrivals = true
  }

  /** Another tab may have switched the sync, and this one must not go on by itself. */
  function followSwitch() {
    const { syncEnabled } = state.get()
    const choice = readSwitch()
    if (choice === 'true' && !syncEnabled) void begin()
    if (choice === 'true' || !syncEnabled) return
    isWanted = false
    patch(OFF)
  }
  const followStorage = ({ key }: StorageEvent) => {
    if (key === STORAGE_KEYS.syncEnabled && isHere()) followSwitch()
  }
  window.addEventListener('storage', followStorage)

  const cloud = cloudWhile(
    isHere,
    () => {
      if (state.get().syncEnabled) patch({ syncStatus: 'syncing' })
    },
    noteUnread,
  )
  /** A new device sends nothing over what it has read, and its person waits: on a slow line once is enough. */
  async function pull() {
    const reading = firstReading
    firstReading = null
    const isNewDevice = device.collection.get().portfolios.every(isPristineDefaultPortfolio)
    return isHere() && isNewDevice && reading ? reading : cloud.pull()
  }

  const sync = createPortfolioSync({
    read: device.collection.get,
    replace: change,
    elapsedMs: () => performance.now(),
    onMerged: tell,
    isEnabled: () => state.get().syncEnabled,
    cloud: { ...cloud, pull },
    alone: (work) =>
      inOneTab('portfolios', async () => {
        if (isHere()) followSwitch()
        if (!isHere() || !isWanted) return null
        device.settle()
        try {
          return await work()
        } finally {
          if (isHere()) device.settle()
        }
      }),
  })

  function show(outcome: SyncOutcome) {
    if (!isHere() || !state.get().syncEnabled) return
    if (outcome === 'synced') {
      schedule.noteSuccess()
      toldFailure = ''
      // Something may have been changed while the rest was on its way.
      patch({ syncStatus: hasMore() ? 'syncing' : 'synced', lastSynced: new Date() })
      const ms = sync.msUntilDue()
      if (ms !== null) schedule.runIn(ms + Math.random() * SPREAD_MS)
      return
    }
    if (outcome !== 'unavailable' && outcome.failed.message !== toldFailure) {
      toldFailure = outcome.failed.message
      throttledErrorToast(toldFailure)
    }
    patch({ syncStatus: 'error' })
    schedule.runAfterFailure()
  }

  async function run(start: () => Promise<SyncOutcome> = () => sync.run()) {
    if (!isHere() || !isWanted) return
    schedule.stop()
    const outcome = await start()
    show(outcome)
    return outcome
  }

  const tellUnread = () =>
    throttledErrorToast(unread && NO_RELOAD_HELPS.includes(unread.code) ? unread.message : text().notLoaded)

  async function begin(tellFailure = tellUnread) {
    const choice = readSwitch()
    // Switched off on this device: another one that goes on doesn't switch it on again.
    if (choice !== null && choice !== 'true') return
    if (choice === null) {
      const snapshot = await portfolioCloud.pull(noteUnread)
      if (!isHere()) return
      if (!snapshot) {
        schedule.runAfterFailure()
        return tellFailure()
      }
      hasBegun = true
      if (!isInUse(snapshot)) return patch({ cloudAnswer: null })
      writeSwitch(true)
      firstReading = snapshot
    }
    hasBegun = true
    isWanted = true
    patch({ syncEnabled: true, syncStatus: 'syncing' })
    if ((await run()) === 'unavailable' && isHere()) tellFailure()
  }

  /** The person is back, or the connection. */
  const catchUp = () => (hasBegun ? run() : begin(() => {}))

  async function look() {
    if (!gate.tryEnter()) return
    try {
      if ((await catchUp()) === 'synced') gate.landed()
    } finally {
      gate.exit()
    }
  }

  async function switchTo(on: boolean) {
    writeSwitch(on)
    isWanted = true
    patch(on ? { syncEnabled: on, syncStatus: 'syncing' } : OFF)
    await run(() => sync.runSwitched())
    if (!state.get().syncEnabled) isWanted = false
  }

  async function erase(): Promise<CloudDeleteResult> {
    // Whatever is on its way to the cloud has to be there before.
    const result = parseCloudDeleteResult(await inOneTab('portfolios', eraseCloudData))
    if (!isHere()) return result
    if (!result.ok) {
      patch({ syncStatus: 'error' })
      return result
    }
    isWanted = false
    writeSwitch(false)
    patch(OFF)
    change((current) => ({
      ...current,
      portfolios: detachPortfoliosFromCloud(current.portfolios, result),
    }))
    noteSyncSwitch('personal', false)
    return result
  }

  function close() {
    isOpen = false
    schedule.stop()
    window.removeEventListener('storage', followStorage)
  }

  return { run, begin, catchUp, look, switchTo, erase, close }
}

/** For the page's life: each person who signs in gets a sync of their own. */
export function followCloud(
  device: DevicePortfolios,
  state: Store<SyncState>,
  hasMore: () => boolean,
): CloudSync {
  let session: ReturnType<typeof openCloudSession> | null = null

  function here() {
    if (!session && personHere()) session = openCloudSession(device, state, hasMore)
    return session
  }

  return {
    async sync(reason) {
      const current = here()
      if (reason === 'begin') await current?.begin()
      else if (reason === 'look') await current?.look()
      else if (reason === 'reconnection') await current?.catchUp()
      else await current?.run()
    },
    end() {
      session?.close()
      session = null
    },
    enable: async () => here()?.switchTo(true),
    async disable(erases, { announce = true } = {}) {
      const current = here()
      if (!erases) {
        await current?.switchTo(false)
        return undefined
      }
      const result = current ? await current.erase() : { ok: false, message: 'no session' }
      const { kind, message } = cloudDeleteMessage(result, storedLanguage())
      if (announce) toast[kind](message)
      return result
    },
  }
}
