/** How long answers took, in milliseconds. */
export interface LatencyWire {
  count: number
  /** Half of the answers were faster. */
  p50: number
  p95: number
  p99: number
  avg: number
}

/** Figures that are missing are unknown, not zero. */
export interface PerformanceReport {
  kpis?: {
    total?: number
    signups7d?: number
    signups30d?: number
    /** In the last day, week and month. */
    activeUsers: { dau?: number; wau?: number; mau?: number }
  }
  /** How many of the latest requests the other figures cover. */
  bufferSize?: number
  overall: Partial<LatencyWire>
  /** How many answers there were of each class: "2xx", "4xx". */
  statusCodes: Record<string, number>
  routes: (Partial<LatencyWire> & { route: string })[]
}

export interface PerformanceExchanges {
  'GET /admin/performance': { answer: PerformanceReport }
}
