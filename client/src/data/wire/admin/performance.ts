/** How long answers took, in milliseconds. */
export interface LatencyWire {
  count: number
  /** Half of the answers were faster. */
  p50: number
  p95: number
  p99: number
  avg: number
}

export interface PerformanceReport {
  /** Null for what the backend doesn't know. */
  kpis?: {
    total: number | null
    signups7d: number | null
    signups30d: number | null
    /** In the last day, week and month. */
    activeUsers: { dau: number | null; wau: number | null; mau: number | null }
  }
  /** How many of the latest requests the other figures cover. */
  bufferSize: number
  overall?: LatencyWire
  /** How many answers there were of each class: "2xx", "4xx". */
  statusCodes: Record<string, number>
  routes: (LatencyWire & { route: string })[]
}

export interface PerformanceExchanges {
  'GET /admin/performance': { answer: PerformanceReport }
}
