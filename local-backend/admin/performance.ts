/*
 * Sums up the measured requests and the numbers of people for one admin route. The requests are
 * read once per call, then grouped by route and by class of status, so the counts in a report
 * agree with each other. latencyOf() treats the whole list and each route's part in the same way.
 */
import type { LatencyWire, PerformanceReport } from '../../client/src/data/wire/admin/performance'
import type { Backend } from '../app'
import type { Answer } from './adminRoutes'
import { groupBy } from './groupBy'
import type { MeasuredRequest } from './measures'

const DAY_MS = 24 * 3_600_000

/** In whole milliseconds, rounded up. */
export function latencyOf(requests: readonly Pick<MeasuredRequest, 'ms'>[]): LatencyWire {
  const times = requests.map(({ ms }) => ms).toSorted((a, b) => a - b)
  const count = times.length
  // Takes the nearest rank: of 10 sorted times p50 is the 5th and p95 the 10th. Without requests
  // the index is -1, and the result is 0.
  const percentile = (share: number) => Math.ceil(times[Math.ceil((share / 100) * count) - 1] ?? 0)
  const total = times.reduce((sum, ms) => sum + ms, 0)
  // The average divides by at least 1, so an empty list gives 0 and not NaN.
  return {
    count,
    p50: percentile(50),
    p95: percentile(95),
    p99: percentile(99),
    avg: Math.ceil(total / Math.max(count, 1)),
  }
}

/** How many people there are, and how long they wait. */
export function performanceAnswers(answer: Answer, { measures }: Backend) {
  const { people } = measures
  answer('GET /admin/performance', (): PerformanceReport => {
    const requests = measures.requests()
    const byRoute = groupBy(requests, ({ route }) => route)
    // 404 falls under “4xx”.
    const byClass = groupBy(requests, ({ status }) => `${Math.floor(status / 100)}xx`)
    return {
      kpis: {
        total: people.total(),
        signups7d: people.signedUp(7 * DAY_MS),
        signups30d: people.signedUp(30 * DAY_MS),
        activeUsers: {
          dau: people.active(DAY_MS),
          wau: people.active(7 * DAY_MS),
          mau: people.active(30 * DAY_MS),
        },
      },
      bufferSize: requests.length,
      overall: latencyOf(requests),
      statusCodes: Object.fromEntries(byClass.map(([name, { length }]) => [name, length])),
      // The routes with the most requests first.
      routes: byRoute
        .map(([route, ofRoute]) => ({ route, ...latencyOf(ofRoute) }))
        .toSorted((a, b) => b.count - a.count),
    }
  })
}
