import { MISSING } from '../../lib/format'

export const formatMs = (ms: number | undefined) => (ms === undefined ? MISSING : `${ms} ms`)
