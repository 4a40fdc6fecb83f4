import type { ApiError } from '../../../services/backend/apiResult'
import { changePortfolio, isLive, isPristineDefaultPortfolio } from '../collection'
import { type CloudSnapshot, type ReconcileResult, reconcilePortfolios } from '../merge/reconcile'
import { portfolioSignature } from '../signature'
import { isSyncBlocked, SYNC_BLOCK_MS } from '../syncMarks'
import type { CloudPortfolioRow, Portfolio, PortfolioCollection } from '../types'
import { withValues } from '../withValues'
import { agreementsWith, withArrival, withSentContent } from '../merge/unsettled'

/** A copy that is older is read again before anything is sent over it. */
const FRESH_PULL_MS = 3000
/** By then every device that hadn't seen our last push has sent what it was about to. */
export const SETTLED_AFTER_MS = 5000
/** On a line that is always slow, the last reading has to do. With fewer, a few late answers in a row lose changes. */
const MAX_PULLS = 5

export type PushAnswer = { ok: true; id?: string } | { ok: false; error: ApiError }

/** The cloud's side. Nothing here fails by throwing. */
export interface PortfolioCloud {
  /** Null when it can't be read. */
  pull: (onFailure?: (error: ApiError) => void) => Promise<CloudSnapshot | null>
  push: (row: CloudPortfolioRow) => Promise<PushAnswer>
  /** Both answer whether the cloud has done it. */
  remove: (cloudId: string) => Promise<boolean>
  restore: (cloudId: string) => Promise<boolean>
}

interface Dependencies {
  read: () => PortfolioCollection
  /** Replaces the collection, without marking anything as changed by the person. */
  replace: (update: (current: PortfolioCollection) => PortfolioCollection) => void
  cloud: PortfolioCloud
  /** Milliseconds that only grow: the device's clock may be wrong, or change. */
  elapsedMs: () => number
  onMerged: (result: ReconcileResult, before: PortfolioCollection) => void
  /** While it is off, a run tells the cloud to leave its copies as they are. */
  isEnabled?: () => boolean
  /** Keeps the other tabs of this browser out, and brings what they have saved. Null when the work isn't wanted any more. */
  alone?: <T>(work: () => Promise<T>) => Promise<T | null>
}

export type SyncOutcome = 'synced' | 'unavailable' | { failed: ApiError }

function afterPush(portfolio: Portfolio, cloudId: string, signature: string): Portfolio {
  const isLatest = portfolioSignature(portfolio.name, portfolio.holdings) === signature
  return withValues(withArrival(portfolio), {
    cloudId,
    syncBlockedReason: undefined,
    syncBlockedUntil: undefined,
    // What was changed while this was on its way is still to be sent.
    dirtySince: isLatest ? undefined : portfolio.dirtySince,
    // Nobody else can have written to a row that is new. Any other is agreed on when it is read again.
    lastSyncedSignature: portfolio.lastSyncedSignature ?? signature,
  })
}

/** Erased copies are no news where nothing was linked to them: the person may be about to send the first new one. */
const withRelevantErasure = (snapshot: CloudSnapshot, { portfolios }: PortfolioCollection): CloudSnapshot =>
  portfolios.some((portfolio) => isLive(portfolio) && portfolio.cloudId)
    ? snapshot
    : { ...snapshot, portfolioSyncEnabled: undefined }

/** For somebody who switches the sync on: copies that were kept when it was switched off count again. */
const asSwitchedOn = ({ rows, deleted }: CloudSnapshot): CloudSnapshot => ({
  deleted,
  rows: rows.map((row) => ({ ...row, sync_enabled: true })),
})

const everyPortfolio = ({ portfolios }: PortfolioCollection) =>
  portfolios
    .filter((portfolio) => isLive(portfolio) && !isPristineDefaultPortfolio(portfolio))
    .map(({ id }) => id)

const withRemovedRow = ({ portfolios, activeId }: PortfolioCollection, cloudId: string) => ({
  activeId,
  portfolios: portfolios.map((portfolio) =>
    portfolio.cloudId === cloudId ? { ...portfolio, isRemovedInCloud: true } : portfolio,
  ),
})

const sentContents = ({ portfolios }: PortfolioCollection) =>
  JSON.stringify(portfolios.map(({ unsettled }) => unsettled?.changes))

/** What a run has done so far: it may take several readings of the cloud. */
interface Run {
  /** The cloud is to hear of the switch, with each portfolio. */
  isSwitch: boolean
  /** Each is sent once, whatever comes of it. */
  sentIds: Set<string>
  failures: ApiError[]
}

/** Brings the portfolios here and in the cloud together: reads, merges, sends. */
export function createPortfolioSync(dependencies: Dependencies) {
  const { read, replace, cloud, elapsedMs, onMerged } = dependencies
  const { isEnabled = () => true, alone = (work) => work() } = dependencies
  // The page before this one may have sent something in its last moment.
  let lastPushEndedMs = elapsedMs()
  /** The latest reading has settled what it could: what is left waits for a push. */
  let hasSettled = false
  /** As this page has left it: only another tab's push makes it differ. */
  let sentBefore = sentContents(read())
  /** The cloud hasn't heard of the latest switch yet. */
  let isSwitched = false

  /** What was sent lately stays outside the agreement that the merge leaves behind. */
  function merge(snapshot: CloudSnapshot, askedAtMs: number): ReconcileResult {
    const isSettled = askedAtMs - lastPushEndedMs >= SETTLED_AFTER_MS
    hasSettled = isSettled
    const before = read()
    const rows = new Map(snapshot.rows.map((row) => [row.id, row]))
    const after = new Map<string, Partial<Portfolio>>()
    const portfolios = before.portfolios.map((portfolio) => {
      const row = isLive(portfolio) ? rows.get(portfolio.cloudId ?? '') : undefined
      const agreements = row && agreementsWith(portfolio, row, isSettled)
      if (!agreements) return portfolio
      after.set(portfolio.id, agreements.after)
      return { ...portfolio, lastSyncedSignature: agreements.start }
    })
    const result = reconcilePortfolios({ ...before, portfolios }, snapshot)
    const merged = result.state.portfolios.map((portfolio) =>
      withValues(portfolio, (portfolio.cloudId && after.get(portfolio.id)) || {}),
    )
    result.state = { ...result.state, portfolios: merged }
    replace(() => result.state)
    onMerged(result, before)
    return result
  }

  async function push(id: string): Promise<ApiError | null> {
    const portfolio = read().portfolios.find((one) => one.id === id)
    if (!portfolio || !isLive(portfolio)) return null
    const { name, holdings, cloudId = id } = portfolio
    const signature = portfolioSignature(name, holdings)
    replace((current) => changePortfolio(current, id, (one) => withSentContent(one, signature)))
    const answer = await cloud.push({ id: cloudId, name, holdings, sync_enabled: isEnabled() })
    lastPushEndedMs = elapsedMs()
    hasSettled = false
    if (answer.ok) {
      replace((current) =>
        changePortfolio(current, id, (one) => afterPush(one, answer.id ?? cloudId, signature)),
      )
      return null
    }
    const { error } = answer
    if (!error.retryable) {
      const block = { syncBlockedReason: error.code, syncBlockedUntil: Date.now() + SYNC_BLOCK_MS }
      replace((current) => changePortfolio(current, id, (one) => withValues(one, block)))
    }
    return error
  }

  /** Sends each portfolio over a copy that was read just before. */
  async function pass(run: Run, pullsLeft = MAX_PULLS): Promise<SyncOutcome> {
    const [askedAtMs, askedAt] = [elapsedMs(), Date.now()]
    // While a computer sleeps, only its clock goes on.
    const isOld = () => Math.max(elapsedMs() - askedAtMs, Date.now() - askedAt) > FRESH_PULL_MS
    const answer = await cloud.pull()
    if (!answer) return 'unavailable'
    const isNew = run.isSwitch && isEnabled()
    const snapshot = isNew ? asSwitchedOn(answer) : withRelevantErasure(answer, read())
    const result = merge(snapshot, askedAtMs)
    if (result.portfolioSyncDisabledRemotely) return 'synced'
    const pushIds = run.isSwitch ? everyPortfolio(read()) : result.pushIds
    let hasSent = false
    for (const id of pushIds.filter((one) => !run.sentIds.has(one))) {
      if (isOld() && (hasSent || pullsLeft > 1)) return pass(run, hasSent ? pullsLeft : pullsLeft - 1)
      hasSent = true
      run.sentIds.add(id)
      const failure = await push(id)
      if (failure) run.failures.push(failure)
    }
    for (const cloudId of result.tombstoneCloudIds) {
      if (await cloud.remove(cloudId)) replace((current) => withRemovedRow(current, cloudId))
    }
    const restored = await Promise.all(result.restoreCloudIds.map(cloud.restore))
    // Only now can their contents be read.
    if (restored.includes(true) && pullsLeft > 1) return pass(run, pullsLeft - 1)
    const [failed] = run.failures
    return failed ? { failed } : 'synced'
  }

  let running: Promise<SyncOutcome> | null = null
  let next: Promise<SyncOutcome> | null = null

  async function passAlone(): Promise<SyncOutcome> {
    const outcome = await alone(async () => {
      if (sentContents(read()) !== sentBefore) lastPushEndedMs = elapsedMs()
      const isSwitch = isSwitched
      isSwitched = false
      try {
        const answer = await pass({ isSwitch, sentIds: new Set(), failures: [] })
        if (answer === 'unavailable') isSwitched ||= isSwitch
        return answer
      } finally {
        sentBefore = sentContents(read())
      }
    })
    return outcome ?? 'unavailable'
  }

  return {
    /** The person has switched the sync on or off. */
    runSwitched(): Promise<SyncOutcome> {
      isSwitched = true
      return this.run()
    },
    /** One at a time. Who asks while one runs gets the next: the running one may have passed their change by. */
    run(): Promise<SyncOutcome> {
      if (running) {
        next ??= running.then(() => {
          next = null
          return this.run()
        })
        return next
      }
      running = passAlone().finally(() => {
        running = null
      })
      return running
    },
    /** How long until a reading can settle what was sent, or a portfolio is off hold; null when nothing waits. */
    msUntilDue(): number | null {
      const live = read().portfolios.filter(isLive)
      const waits = live
        .filter((portfolio) => isSyncBlocked(portfolio))
        .map(({ syncBlockedUntil = 0 }) => syncBlockedUntil - Date.now())
      if (!hasSettled && live.some(({ unsettled }) => unsettled)) {
        waits.push(Math.max(0, lastPushEndedMs + SETTLED_AFTER_MS - elapsedMs()))
      }
      return waits.length > 0 ? Math.min(...waits) : null
    },
  }
}
