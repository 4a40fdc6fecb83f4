import type { DataSourceWire } from '../../../data/wire/admin/dataSources'

/** Which jobs are running for a source. */
export interface SourceJobs {
  /** Also true while all sources are refreshed. */
  isRefreshing: boolean
  /** Also true while all unchanged copies are approved. */
  isApproving: boolean
  isRejecting: boolean
  isReverting: boolean
  isDownloading: boolean
  isUploading: boolean
}

/** The actions behind a source's buttons. They never throw: errors are shown in the tab's banner. */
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
