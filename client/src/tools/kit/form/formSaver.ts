import type { ToolKey } from '../../../data/toolKeys'
import { isAnalyticsActive, track } from '../../../services/analytics/track'
import { hasPreferencesConsent } from '../../../state/consent/consentRecord'
import { currentStorageScope, GUEST_SCOPE, isStorageScope } from '../../../state/identity/storageIdentity'
import {
  readToolConfig,
  type TabForm,
  type ToolRecord,
  writeToolConfig,
  writeToolSession,
  writeToolShared,
} from '../../../state/toolStorage/toolStorage'
import { changedFieldKeys, completionThreshold } from './completion'
import type { FormFields } from './fields'
import { layOver } from './layOver'
import type { FormOrigin } from './openForm'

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
export function createFormSaver(tool: ToolKey, before: ToolRecord, origin: FormOrigin | null) {
  let owner = currentStorageScope()
  // A form in which nobody has typed isn't saved: when a guest signs in, it would replace the account's own form.
  let isUntouched = !origin?.stored
  let savedJson = JSON.stringify(origin?.saved ?? before)
  let changedAt = origin?.changedAt ?? Date.now()
  let isInTab = origin?.isOfTab ?? false
  // Without the person's consent, the saved form couldn't be read. So it must not be replaced by this one, but only
  // joined with it once there is consent again.
  let untyped = origin?.untyped ?? (isUntouched && !hasPreferencesConsent() ? before : undefined)
  /** Another form is shown in place of this one. */
  let isReplaced = false
  const isBlank = (values: ToolRecord) => isUntouched && JSON.stringify(values) === savedJson
  const isEmpty = (values: ToolRecord) => isBlank(values) || changedFieldKeys(before, values).length === 0
  let baseline = before
  let isOpening = true
  let timer: ReturnType<typeof setTimeout> | undefined
  /** Saves what is waiting for the timer. */
  let pending: (() => void) | undefined
  const edited = new Set<string>()
  let hasEngaged = false
  let hasCompleted = false

  /** A form that was saved until the consent ended is newer than the saved one in all its fields. */
  function followConsent() {
    if (!hasPreferencesConsent()) untyped ??= {}
  }

  function write(values: ToolRecord, { isAutoSaveOn, shared }: SaveOptions) {
    if (isReplaced || !isStorageScope(owner)) return
    isUntouched = false
    isInTab = true
    followConsent()
    writeToolSession(tool, values, { changedAt, untyped })
    if (isAutoSaveOn && !untyped) {
      writeToolConfig(tool, values, changedAt)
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
      if (isEdit) {
        count(values)
        owner = currentStorageScope()
        changedAt = Date.now()
      }
      pending = () => write(values, options)
      timer = setTimeout(flush, AUTOSAVE_DEBOUNCE_MS)
    },
    /**
     * Called when the calculator changes the form by itself. That alone isn't saved: it would replace what somebody has
     * typed in another tab meanwhile. An edit that isn't saved yet will be, together with this change.
     */
    prepared(values: ToolRecord, current: ToolRecord, fields: FormFields) {
      // Nor does it count as typed when the form is joined with the saved one.
      if (untyped) untyped = layOver(fields, untyped, { record: values, untyped: current })
      if (pending || JSON.stringify(current) !== savedJson) return
      savedJson = JSON.stringify(values)
      baseline = values
    },
    /** Called when the person changes these fields, before `changed`. Lists are compared row by row instead. */
    typed(names: readonly string[]) {
      if (!untyped) return
      untyped = Object.fromEntries(Object.entries(untyped).filter(([name]) => !names.includes(name)))
    },
    followConsent,
    /** Whether it still has to be joined with the saved form. */
    isApart: () => untyped !== undefined,
    /** The form with what is needed to join it; null for one in which nobody has typed. */
    inTab: (values: ToolRecord): TabForm | null =>
      isBlank(values) ? null : { record: values, changedAt, untyped },
    isWaiting: () => pending !== undefined,
    changedAt: () => changedAt,
    /** True if nothing would be lost without this form. */
    isEmpty,
    flush,
    saveNow(values: ToolRecord, options: SaveOptions) {
      owner = currentStorageScope()
      changedAt = Date.now()
      write(values, options)
    },
    /**
     * Called when somebody has signed in or out. A form that the account has from earlier visits stays until the next
     * change.
     */
    takeAlong(values: ToolRecord, options: SaveOptions) {
      if (owner !== GUEST_SCOPE || isEmpty(values)) return
      drop()
      owner = currentStorageScope()
      write(values, { ...options, isAutoSaveOn: options.isAutoSaveOn && readToolConfig(tool) === null })
    },
    close(values: ToolRecord, options: SaveOptions) {
      drop()
      if (isBlank(values)) return
      const isSaved = JSON.stringify(values) === savedJson
      // Without a change, the copy for later visits isn't written: another tab may have saved a newer one.
      if (!isSaved || !isInTab) write(values, { isAutoSaveOn: options.isAutoSaveOn && !isSaved })
    },
    /** Called when another form is shown in place of this one: nothing of it may be saved any more. */
    replace() {
      drop()
      isReplaced = true
    },
    /** Called when the form was emptied. What was saved for later visits stays until somebody types. */
    empty(values: ToolRecord) {
      drop()
      if (isBlank(values) && !isInTab) return
      count(values)
      owner = currentStorageScope()
      changedAt = Date.now()
      if (untyped || !hasPreferencesConsent()) untyped = values
      write(values, { isAutoSaveOn: false })
      isUntouched = true
    },
    /** Called after the saved form was deleted: the next change is saved, whatever it is. */
    forget() {
      drop()
      isUntouched = false
      savedJson = ''
    },
  }
}
