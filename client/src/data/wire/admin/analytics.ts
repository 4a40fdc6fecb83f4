/** Figures over time. `count` is their sum. */
export interface TrendSeriesWire {
  label: string
  count: number
  points: { date: string; value: number }[]
}

export interface FunnelStepWire {
  name: string
  count: number
  order: number
}

/** People who came for the first time in the same week. */
export interface CohortWire {
  label?: string
  date?: string
  peopleCount: number
  /** How many of them came in that week and in each one after it. */
  values: { percentage: number }[]
}

interface InsightBase {
  /** Unique within its dashboard. */
  id: string
  name: string
}

export interface TrendsWire extends InsightBase {
  type: 'trends'
  data: TrendSeriesWire[]
}

export interface FunnelWire extends InsightBase {
  type: 'funnels'
  data: FunnelStepWire[]
}

export interface LifecycleWire extends InsightBase {
  type: 'lifecycle'
  keys: string[]
  /** A date, and a number for each key. */
  data: ({ date?: string } & Record<string, string | number | undefined>)[]
}

export interface RetentionWire extends InsightBase {
  type: 'retention'
  data: CohortWire[]
}

/** An insight that the backend couldn't get. */
export interface FailedInsightWire extends InsightBase {
  type: 'error'
  error: string
}

export type InsightWire = TrendsWire | FunnelWire | LifecycleWire | RetentionWire | FailedInsightWire

export interface AnalyticsWire {
  summary?: { events30d?: number | null; persons?: number }
  dashboards: { name: string; insights: InsightWire[] }[]
}

export interface AnalyticsExchanges {
  'GET /admin/analytics': { answer: AnalyticsWire }
}
