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
  /** Saves the form for later visits too, not only for this tab. */
  isAutoSaveOn: boolean
  /** The figures of the profile that the form was filled beside. */
  shared?: ToolRecord
}

/**
 * Saves a form a moment after its last change, and reports to the statistics how far a person gets. The figures belong
 * to the person who was signed in when they were last edited: they are never saved for somebody else who has signed in
 * or out since. Only a guest who signs in keeps them.
 */
export function createFormSaver(tool: ToolKey, before: ToolRecord, stored: ToolRecord | null) {
  let owner = currentStorageScope()
  // A form in which nobody has typed isn't saved: when a guest signs in, it would replace the account's own form.
  let isUntouched = stored === null
  let savedJson = JSON.stringify(stored ?? before)
  const isBlank = (values: ToolRecord) => isUntouched && JSON.stringify(values) === savedJson
  const isEmpty = (values: ToolRecord) => isBlank(values) || changedFieldKeys(before, values).length === 0
  let baseline = before
  let isOpening = true
  let hasChanged = false
  let timer: ReturnType<typeof setTimeout> | undefined
  /** Saves what is waiting for the timer. */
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
    /** Called when the form opens, and after each change. */
    changed(values: ToolRecord, options: SaveOptions) {
      const isEdit = !isOpening
      isOpening = false
      // This comes first: if a change was undone before it was saved, it must not be saved later.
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
    /** Called when the calculator changes the form by itself. As long as nobody has typed, there is nothing to save. */
    prepared(values: ToolRecord) {
      if (!isUntouched || pending) return
      savedJson = JSON.stringify(values)
      baseline = values
    },
    /** True if nothing would be lost without this form. */
    isEmpty,
    flush,
    saveNow(values: ToolRecord, options: SaveOptions) {
      owner = currentStorageScope()
      write(values, options)
    },
    /**
     * Called when somebody has signed in or out. A form that the account has from earlier visits stays until the next
     * change.
     */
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
      // Without a change, the copy for later visits isn't written: another tab may have saved a newer one.
      write(values, { isAutoSaveOn: options.isAutoSaveOn && hasChanged })
    },
    /** Called after the saved form was deleted: the next change is saved, whatever it is. */
    forget() {
      drop()
      isUntouched = false
      savedJson = ''
    },
  }
}
