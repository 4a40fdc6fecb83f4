import type { DataSourceWire } from '../../../data/wire/admin/dataSources'

/** What is under way for a source. */
export interface SourceJobs {
  /** Also while all are refreshed. */
  isRefreshing: boolean
  /** Also while all unchanged ones are approved. */
  isApproving: boolean
  isRejecting: boolean
  isReverting: boolean
  isDownloading: boolean
  isUploading: boolean
}

/** What the buttons of a source do. They never fail: what goes wrong stands in the tab's banner. */
export interface SourceActions {
  refresh: (key: string) => void
  enterManually: (source: DataSourceWire) => void
  reviewDiff: (source: DataSourceWire) => void
  downloadPatch: (source: DataSourceWire, snapshotId: string) => void
  approve: (key: string, snapshotId: string) => void
  reject: (key: string, snapshotId: string) => void
  revert: (key: string) => void
  /** These two are for sources with `localFetch`. */
  downloadScript: (key: string) => void
  uploadBundle: (key: string) => void
}
