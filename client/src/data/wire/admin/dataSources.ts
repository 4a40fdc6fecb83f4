import type { Done, FileAnswer } from './exchange'

/**
 * What kind of figures a source holds: named numbers, tax brackets, a table by region, category and year, a figure that
 * the application keeps by hand and a page publishes, or values that nobody fetches.
 */
export type SourceShape = 'scalars' | 'brackets' | 'matrix' | 'watched' | 'monitor'

export interface BracketWire {
  min: number
  /** Missing in the last bracket. */
  max?: number | null
  /** A fraction. */
  rate: number
}

export interface MonitorValuesWire {
  premiumRates: readonly { maxDownPct: number; rate: number }[]
  maxInsurablePrice: number
  minDownPctNoInsurance: number
  premiumSalesTaxByProvince: Readonly<Record<string, number>>
}

export type FigureWire = number | string

/**
 * What is new or gone: in a table, among brackets (by their index), or among named numbers ("bpa" is one that brackets
 * have beside them).
 */
export type ValueRowWire =
  | { region: string; category: string; year: number; value: FigureWire }
  | { index: number; bracket: BracketWire }
  | { key: string; value: FigureWire }

/** The last kind is for a watched figure. */
export type ChangedRowWire =
  | { region: string; category: string; year: number; from: FigureWire; to: FigureWire; diff: number }
  | { index: number; from: BracketWire; to: BracketWire }
  | { key: string; from: FigureWire; to: FigureWire; delta: number | null }
  | { from: FigureWire; to: FigureWire }

export interface SnapshotDiffWire {
  summary: {
    addedCount: number
    changedCount: number
    removedCount: number
    /** Whether nothing about the change is unusual. */
    safe: boolean
    rateChanges?: boolean
    bracketCountChanged?: boolean
  }
  added: readonly ValueRowWire[]
  changed: readonly ChangedRowWire[]
  removed: readonly ValueRowWire[]
  /** For a watched figure: what the page says, and what the application holds. */
  extras?: { scraped?: FigureWire; expected?: FigureWire }
}

export interface SourceStateWire {
  /** "pending", "approved", "failed"; anything else is shown as it is. */
  status: string
  latest_snapshot_id: string | null
  last_fetched_at: string | null
  /** "cron…" for the weekly job, "admin:…" for an operator. */
  last_fetched_by: string | null
  error_message?: string | null
  summary?: { latestYear?: number | null; cellCount?: number | null; diffSummary?: string | null } | null
  /** What differs between the copy that waits for approval and the approved one. */
  diff_vs_live?: SnapshotDiffWire | null
}

export interface DataSourceWire {
  key: string
  label: string
  labelFr: string
  shape: SourceShape
  fields: readonly string[]
  sourceUrl?: string
  sourceName: string
  /** An operator has to fetch it on their own computer: the site refuses servers. */
  localFetch: boolean
  stale: boolean
  stalenessThresholdDays: number
  hasPatch: boolean
  patchFilename?: string
  /** There is an earlier approved copy. */
  revertable: boolean
  monitorValues?: MonitorValuesWire
  /** Missing while it was never fetched or reviewed. */
  state?: SourceStateWire | null
}

interface CheckSideWire {
  source: string
  field: string
  value: number | null
}

/** Two sources that must agree, or a rule ("plausibility") that one source must meet. */
export interface CrossCheckWire {
  id: string
  type: string
  /** "ok", "diverged" or "insufficient_data" */
  status: string
  label: string
  labelFr: string
  a?: CheckSideWire | null
  b?: CheckSideWire | null
  /** A minus B. */
  delta?: number | null
  source?: string
  field?: string
  detail?: string | null
  rationale?: string | null
  rationaleFr?: string | null
}

/** When something last happened. */
export interface DataHealthActivityWire {
  lastApprove?: { at: string; sourceKey?: string }
  lastCronValidation?: { at: string }
  lastCronChange?: { at: string; sourceKey: string }
  lastScriptUpload?: { at: string; total: number; failed: number; pending: number }
}

export interface ManualFieldWire {
  /** "brackets", "year-keyed", or anything else for a single number. */
  format: string
  /** The value is kept by province, and only this one is edited. */
  provinceCode?: string
  label: string
  labelFr: string
  hint?: string
  hintFr?: string
  example?: string
  exampleNote?: string
  exampleNoteFr?: string
}

/** By year or by province. */
export type KeyedFigures = Readonly<Record<string, FigureWire>>
export type ManualValueWire =
  FigureWire | KeyedFigures | readonly BracketWire[] | Readonly<Record<string, readonly BracketWire[]>>
/** Region, category, year. */
export type MatrixWire = Readonly<Record<string, Readonly<Record<string, Readonly<Record<string, number>>>>>>

export interface ManualEntryContextWire {
  shape: string
  /** Several sources share one official page, and are entered together. */
  group?: { title: string; titleFr: string; sourceUrl?: string }
  fields: readonly { sourceKey: string; fieldName: string }[]
  meta: Readonly<Record<string, Readonly<Record<string, ManualFieldWire>>>>
  /** What was approved last, by source and field; for a table by source, region, category and year. */
  values: Readonly<Record<string, Readonly<Record<string, ManualValueWire>> | MatrixWire>>
}

export interface BundleResultWire {
  key: string
  ok: boolean
  diffSummary?: string | null
  addedCount?: number
  changedCount?: number
  removedCount?: number
  stage?: string
  error?: string
}

export interface BundleUploadWire {
  /** How many sources the bundle held, and what became of them. Missing if the backend hasn't counted. */
  processed?: number
  ok?: number
  failed?: number
  manifest?: { generatedBy?: string; generatedFor?: string; serverVersion?: string }
  results: readonly BundleResultWire[]
}

type SnapshotId = { snapshotId: string }

export interface DataSourceExchanges {
  'GET /admin/data-sources': { answer: readonly DataSourceWire[] }
  'GET /admin/cross-checks': { answer: { checks: readonly CrossCheckWire[] } }
  /** Anybody may ask. */
  'GET /env': { answer: { env: string } }
  'GET /admin/data-sources/cold-start': { answer: DataHealthActivityWire }
  /** `async`: the fetch goes on after the answer. */
  'POST /admin/data-sources/:key/refresh': { answer: { async?: boolean } }
  'POST /admin/data-sources/:key/approve': { body: SnapshotId; answer: Done }
  'POST /admin/data-sources/:key/reject': { body: SnapshotId; answer: Done }
  'POST /admin/data-sources/:key/revert': { body: Done; answer: Done }
  'POST /admin/data-sources/:key/mark-reviewed': { answer: Done }
  'GET /admin/data-sources/:key/manual-entry-context': { answer: ManualEntryContextWire }
  'POST /admin/data-sources/:key/manual': {
    body: { data: Readonly<Record<string, ManualValueWire>> | MatrixWire }
    answer: Done
  }
  /** A form with the ZIP file in its field "bundle". */
  'POST /admin/data-sources/upload-bundle': { answer: BundleUploadWire }
  'POST /admin/data-sources/:key/upload-bundle': { answer: BundleUploadWire }
  /** The fetch script sends the ZIP file itself, with the pass that it was given. */
  'POST /data-sources/upload-bundle': { answer: BundleUploadWire }
  'GET /admin/data-sources/local-fetch-script': { answer: FileAnswer }
  'GET /admin/data-sources/:key/local-fetch-script': { answer: FileAnswer }
  'GET /admin/data-sources/:key/patch': { query: SnapshotId; answer: FileAnswer }
  'GET /admin/settings/cron_enabled': { answer: { value: boolean | string } }
  'PUT /admin/settings/cron_enabled': { body: { value: boolean }; answer: Done }
}
