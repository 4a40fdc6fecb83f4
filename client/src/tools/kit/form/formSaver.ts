import type { ToolKey } from '../../../data/toolKeys'
import { isAnalyticsActive, track } from '../../../services/analytics/track'
import { currentStorageScope, GUEST_SCOPE, isStorageScope } from '../../../state/identity/storageIdentity'
import {
  readToolConfig,
  type ToolRecord,
  writeToolConfig,
  writeToolSession,
  writeToolShared,
} from '../../../state/toolStorage/toolStorage'
import { changedFieldKeys, completionThreshold } from './completion'

export const AUTOSAVE_DEBOUNCE_MS = 800

export interface SaveOptions {
  /** Also for later visits, not only for this tab. */
  isAutoSaveOn: boolean
  /** The figures of the profile that the form was filled beside. */
  shared?: ToolRecord
}

/**
 * Writes a form a moment after its last change, and counts how far a person gets. The figures belong to whoever was
 * here when they were last edited: they are never written for somebody else who has signed in or out since. Only a guest
 * who signs in takes them along.
 */
export function createFormSaver(tool: ToolKey, before: ToolRecord, stored: ToolRecord | null) {
  let owner = currentStorageScope()
  // A form in which nobody has typed is none: an account's own would make way for it when a guest signs in.
  let isUntouched = stored === null
  let savedJson = JSON.stringify(stored ?? before)
  const isBlank = (values: ToolRecord) => isUntouched && JSON.stringify(values) === savedJson
  const isEmpty = (values: ToolRecord) => isBlank(values) || changedFieldKeys(before, values).length === 0
  let baseline = before
  let isOpening = true
  let hasChanged = false
  let timer: ReturnType<typeof setTimeout> | undefined
  /** Writes what the timer waits for. */
  let pending: (() => void) | undefined
  const edited = new Set<string>()
  let hasEngaged = false
  let hasCompleted = false

  function write(values: ToolRecord, { isAutoSaveOn, shared }: SaveOptions) {
    if (!isStorageScope(owner)) return
    isUntouched = false
    writeToolSession(tool, values)
    if (isAutoSaveOn) {
      writeToolConfig(tool, values)
      if (shared) writeToolShared(tool, shared)
    }
    savedJson = JSON.stringify(values)
  }

  function drop() {
    clearTimeout(timer)
    pending = undefined
  }
  function flush() {
    const writePending = pending
    drop()
    writePending?.()
  }

  function count(values: ToolRecord) {
    const changed = changedFieldKeys(baseline, values)
    baseline = values
    if (changed.length === 0 || !isAnalyticsActive()) return
    for (const key of changed) edited.add(key)
    const fieldCount = Object.keys(values).length
    if (!hasEngaged) track('tool_engaged', { tool, field_count: fieldCount })
    hasEngaged = true
    const threshold = completionThreshold(fieldCount)
    if (hasCompleted || edited.size < threshold) return
    hasCompleted = true
    track('tool_completed', { tool, fields_edited: edited.size, threshold })
  }

  return {
    /** For the form as it opens, and after each change. */
    changed(values: ToolRecord, options: SaveOptions) {
      const isEdit = !isOpening
      isOpening = false
      // Also when it is as saved again: what was taken back in the meantime must not be written.
      drop()
      if (JSON.stringify(values) === savedJson) return
      hasChanged = true
      if (isEdit) {
        count(values)
        owner = currentStorageScope()
      }
      pending = () => write(values, options)
      timer = setTimeout(flush, AUTOSAVE_DEBOUNCE_MS)
    },
    /** The calculator changes the form by itself. While nobody has typed, there is still nothing to be stored. */
    prepared(values: ToolRecord) {
      if (!isUntouched || pending) return
      savedJson = JSON.stringify(values)
      baseline = values
    },
    /** Nobody would miss it. */
    isEmpty,
    flush,
    saveNow(values: ToolRecord, options: SaveOptions) {
      owner = currentStorageScope()
      write(values, options)
    },
    /** Once somebody has signed in or out. What the account has kept from earlier visits stays until the next change. */
    takeAlong(values: ToolRecord, options: SaveOptions) {
      if (owner !== GUEST_SCOPE || isEmpty(values)) return
      drop()
      hasChanged = false
      owner = currentStorageScope()
      write(values, { ...options, isAutoSaveOn: options.isAutoSaveOn && readToolConfig(tool) === null })
    },
    close(values: ToolRecord, options: SaveOptions) {
      drop()
      if (isBlank(values)) return
      // Without a change, the copy for later visits stays as it is: another tab may have saved a newer one.
      write(values, { isAutoSaveOn: options.isAutoSaveOn && hasChanged })
    },
    /** What was saved is gone: the next change is written whatever it is. */
    forget() {
      drop()
      isUntouched = false
      savedJson = ''
    },
  }
}
