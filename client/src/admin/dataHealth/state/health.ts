import type { ApiResult } from '../../../services/backend/apiResult'
import { createStore, type Store } from '../../../lib/store'
import { callAdmin, type CallOf } from '../../api/callAdmin'
import type { AdminAnswer, AdminRoute } from '../../../data/wire/admin/exchanges'
import { EMPTY_HEALTH, type HealthState, type Job } from './healthState'

/** What the tab knows, and how its operations change it. It exists as long as the tab is open. */
export interface Health {
  state: Store<HealthState>
  change: (part: Partial<HealthState>) => void
  /** Sends a request to the backend. Error messages are written for operators. */
  call: <R extends AdminRoute>(route: R, ...call: CallOf<R>) => Promise<ApiResult<AdminAnswer<R>>>
  /** Shows a failure in the tab's one banner, with the backend's name for the step that failed. */
  fail: (message: string, stage?: string) => void
  /** Marks a job as running until it ends. A job that is running already isn't started again. */
  run: (job: Job, work: () => Promise<void>) => Promise<void>
  /** With `isSilent`, errors aren't shown, and the screen stays as it is while it loads. */
  load: (options?: { isSilent?: boolean }) => Promise<void>
  /** Begins a visit to the tab and returns what ends it. */
  enter: () => () => void
  /** A signal that is aborted when the tab is left. */
  visit: () => AbortSignal
}

export function createHealth(ask: typeof callAdmin = callAdmin): Health {
  const state = createStore(EMPTY_HEALTH)
  const change: Health['change'] = (part) => state.set((now) => ({ ...now, ...part }))
  const fail: Health['fail'] = (message, stage) => change({ error: { message, stage } })
  const call: Health['call'] = (route, ...[request, options]) =>
    ask(route, ...([request, { errorContext: 'data_health', ...options }] as CallOf<typeof route>))
  let visit = new AbortController()
  let [lastBegun, lastShown] = [0, 0]

  async function load({ isSilent = false } = {}) {
    const { signal } = visit
    const turn = ++lastBegun
    if (!isSilent) change({ isLoading: true, error: null })
    const [sources, checks, env, activity] = await Promise.all([
      call('GET /admin/data-sources', {}, { signal }),
      call('GET /admin/cross-checks', {}, { signal }),
      call('GET /env', {}, { signal, silent: true }),
      call('GET /admin/data-sources/cold-start', {}, { signal, silent: true }),
    ])
    if (signal.aborted) return
    const environment = env.ok ? env.data.env : null
    // An answer that was asked for before an approval can come after it. It would show the approved change as open again.
    const isNews = sources.ok && turn > lastShown
    if (isNews) lastShown = turn
    change({
      ...(activity.ok && { activity: activity.data }),
      ...((environment === 'dev' || environment === 'prod') && { environment }),
      ...(isNews && { sources: sources.data }),
      // After a failure the former ones stay: an empty list would say that nothing diverges.
      ...(isNews && checks.ok && { checks: checks.data.checks, areChecksOld: false }),
      ...(!isSilent && { isLoading: false, areChecksOld: !checks.ok }),
    })
    if (!sources.ok && !isSilent) fail(sources.error.devMessage)
  }

  return {
    state,
    change,
    call,
    fail,
    async run(job, work) {
      if (state.get().jobs.includes(job)) return
      change({ jobs: [...state.get().jobs, job] })
      try {
        await work()
      } catch (error) {
        fail(error instanceof Error ? error.message : String(error))
      } finally {
        change({ jobs: state.get().jobs.filter((other) => other !== job) })
      }
    },
    load,
    enter() {
      const controller = new AbortController()
      visit = controller
      return () => controller.abort()
    },
    visit: () => visit.signal,
  }
}
