import type { DataSourceWire } from '../../../data/wire/admin/dataSources'
import { pause } from '../../../lib/pause'
import { readAddress } from '../../../lib/readAddress'
import { documentLanguage } from '../../../state/language/documentLanguage'
import { sourceLabel } from '../records/healthGroup'
import type { Health } from './health'
import { isFetched } from './healthState'
import { TEXTS } from './texts'

const POLL_EVERY_MS = 8_000
const MAX_POLLS = 18
/** Official sites block anyone who sends requests too often. */
const SAME_HOST_WAIT_MS = 4_000
const OTHER_HOST_WAIT_MS = 500

const lastFetch = (sources: readonly DataSourceWire[], key: string) =>
  Date.parse(sources.find((source) => source.key === key)?.state?.last_fetched_at ?? '') || 0

/** Polls until the backend reports a newer fetch than before. Both times come from the backend's clock. */
async function pollUntilFetched(health: Health, key: string, beforeMs: number) {
  const signal = health.visit()
  for (let poll = 0; poll < MAX_POLLS; poll++) {
    await pause(POLL_EVERY_MS, signal)
    if (signal.aborted) return
    const answer = await health.call('GET /admin/data-sources', {}, { signal, silent: true })
    if (answer.ok && lastFetch(answer.data, key) > beforeMs) return
  }
}

export const refreshSource = (health: Health, key: string) =>
  health.run(`refresh ${key}`, async () => {
    const signal = health.visit()
    health.change({ error: null })
    const beforeMs = lastFetch(health.state.get().sources, key)
    const answer = await health.call('POST /admin/data-sources/:key/refresh', { key })
    if (answer.ok && answer.data.async) await pollUntilFetched(health, key, beforeMs)
    if (signal.aborted) return
    if (!answer.ok) health.fail(answer.error.devMessage)
    // After a failure the tab is loaded silently: a normal load would remove the error message.
    await health.load({ isSilent: !answer.ok })
  })

/** The host of a source's page; null if it has no valid address. */
export const sourceHost = ({ sourceUrl = '' }: Pick<DataSourceWire, 'sourceUrl'>): string | null =>
  readAddress(sourceUrl)?.host || null

/** One of each host in turn, so that no host is asked twice in a row while there are others. */
export function interleaveByHost<T extends Pick<DataSourceWire, 'key' | 'sourceUrl'>>(
  sources: readonly T[],
): T[] {
  const groups = new Map<string, T[]>()
  for (const source of sources) {
    const host = sourceHost(source) ?? `no host: ${source.key}`
    groups.set(host, [...(groups.get(host) ?? []), source])
  }
  const passes = Math.max(0, ...Array.from(groups.values(), ({ length }) => length))
  return Array.from({ length: passes }, (_, pass) =>
    Array.from(groups.values()).flatMap((group) => group.slice(pass, pass + 1)),
  ).flat()
}

/** How long to wait before a source's turn. */
export function waitBefore(source: Pick<DataSourceWire, 'sourceUrl'>, previous: typeof source | undefined) {
  if (!previous) return 0
  const host = sourceHost(source)
  return host !== null && host === sourceHost(previous) ? SAME_HOST_WAIT_MS : OTHER_HOST_WAIT_MS
}

export async function refreshAllSources(health: Health) {
  const sources = interleaveByHost(health.state.get().sources.filter(isFetched))
  const total = sources.length
  if (total === 0 || health.state.get().refreshAll) return
  const signal = health.visit()
  const language = documentLanguage()
  const failures: string[] = []
  health.change({ error: null, refreshAll: { done: 0, total } })
  for (const [index, source] of sources.entries()) {
    const wait = waitBefore(source, sources[index - 1])
    if (wait > 0) await pause(wait, signal)
    if (signal.aborted) break
    const answer = await health.call('POST /admin/data-sources/:key/refresh', { key: source.key })
    if (!answer.ok) failures.push(`${sourceLabel(source, language)} (${answer.error.devMessage})`)
    health.change({ refreshAll: { done: index + 1, total } })
    await health.load({ isSilent: true })
  }
  health.change({ refreshAll: null })
  if (failures.length > 0) {
    health.fail(TEXTS[language].refreshedSome(total - failures.length, total, failures.join('; ')))
  }
}
