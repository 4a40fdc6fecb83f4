import { hasPreferencesConsent, mayReadStored } from '../consent/consentRecord'
import { PROFILE_FIELDS, type ProfileField, type SharedProfile } from './fields'
import { mergeSharedProfile, readSharedProfileValue } from './storedProfile'

/** Stores the profile as soon as the person lets this browser do so. Until then, changes are in this page only. */
export function createUnstoredFields() {
  /** What waits for the person's answer, each with the text that is stored until then. Null if all is stored. */
  let waiting: Map<ProfileField, string> | null = null

  function wait(fields: readonly ProfileField[]) {
    waiting ??= new Map()
    for (const field of fields) waiting.set(field, readSharedProfileValue(field))
  }

  return {
    /**
     * Those that `areInAccount` can be read there again. If they waited, they could replace what was typed in another tab.
     */
    store(figures: Partial<SharedProfile>, { areInAccount = false } = {}) {
      if (hasPreferencesConsent()) mergeSharedProfile(figures)
      else wait(areInAccount ? [] : (Object.keys(figures) as ProfileField[]))
    },
    /** To be called when the answer to the cookie question has changed. Returns whether this ends the waiting. */
    followConsent(here: SharedProfile): boolean {
      // A no has deleted the stored profile.
      if (!mayReadStored()) wait(PROFILE_FIELDS)
      if (!waiting || !hasPreferencesConsent()) return false
      // What another tab has stored first comes here as a change of the storage.
      const fields = [...waiting].filter(([field, before]) => readSharedProfileValue(field) === before)
      mergeSharedProfile(Object.fromEntries(fields.map(([field]) => [field, here[field]])))
      waiting = null
      return true
    },
    /** For when the stored profile was replaced. */
    startOver() {
      waiting = null
    },
  }
}
