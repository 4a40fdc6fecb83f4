import type {
  BundleUploadWire,
  CrossCheckWire,
  DataHealthActivityWire,
  DataSourceWire,
} from '../../../data/wire/admin/dataSources'

/** In the name of a job: for all sources, not a single one. */
export const ALL = '*'

type JobKind = 'refresh' | 'approve' | 'reject' | 'revert' | 'mark-reviewed' | 'script' | 'upload' | 'cron'
/** A running job and its source, such as "refresh cpp-limits". */
export type Job = `${JobKind} ${string}`

/** The environment in which approvals are made. */
export type DeployEnvironment = 'dev' | 'prod'

export interface HealthState {
  sources: readonly DataSourceWire[]
  /** Null until they have loaded once. */
  checks: readonly CrossCheckWire[] | null
  /** True if the checks are older than the other figures, so they may be out of date. */
  areChecksOld: boolean
  isLoading: boolean
  environment: DeployEnvironment | null
  activity: DataHealthActivityWire | null
  /** The latest failure, with the backend's name for the step that failed. */
  error: { message: string; stage?: string } | null
  jobs: readonly Job[]
  refreshAll: { done: number; total: number } | null
  /** Whether the weekly job is switched on; null until that is known. */
  isCronOn: boolean | null
  /** The results of the last uploaded bundle, until the operator closes them. */
  upload: BundleUploadWire | null
  /** Whose figures are entered by hand, and whose changes are looked at. */
  entering: DataSourceWire | null
  reviewing: DataSourceWire | null
  /** For each source, the copy whose changes were viewed last. */
  reviewed: Readonly<Record<string, string | null>>
}

export const EMPTY_HEALTH: HealthState = {
  sources: [],
  checks: null,
  areChecksOld: false,
  isLoading: true,
  environment: null,
  activity: null,
  error: null,
  jobs: [],
  refreshAll: null,
  isCronOn: null,
  upload: null,
  entering: null,
  reviewing: null,
  reviewed: {},
}

export const isRunning = ({ jobs }: HealthState, kind: JobKind, key?: string) =>
  jobs.some((job) => (key === undefined ? job.startsWith(`${kind} `) : job === `${kind} ${key}`))

/** Monitored sources aren't fetched: people check them. */
export const isFetched = ({ shape }: DataSourceWire) => shape !== 'monitor'

export const isApproved = (source: DataSourceWire) => isFetched(source) && source.state?.status === 'approved'

/** True for a copy that waits for approval though it equals the approved one. */
export function isUnchangedPending({ state }: DataSourceWire) {
  const summary = state?.diff_vs_live?.summary
  if (state?.status !== 'pending' || !summary) return false
  return summary.addedCount + summary.changedCount + summary.removedCount === 0
}

export const divergedChecks = ({ checks }: HealthState) =>
  (checks ?? []).filter(({ status }) => status === 'diverged')

/** When the weekly job last ran, in milliseconds. */
export function cronLastRun({ sources }: HealthState): number | null {
  const runs = sources
    .filter(({ state }) => state?.last_fetched_by?.startsWith('cron'))
    .map(({ state }) => Date.parse(state?.last_fetched_at ?? ''))
    .filter((time) => !Number.isNaN(time))
  return runs.length > 0 ? Math.max(...runs) : null
}

/** The text that an operator gives to the person who deploys. */
export const deployPrompts = (keys: readonly string[], from: DeployEnvironment) =>
  ['dev', 'main'].map((to) => `Deploy approved sources from ${from} to ${to}: ${keys.join(', ')}\n`).join('')
