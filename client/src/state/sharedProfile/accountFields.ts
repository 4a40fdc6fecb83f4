import type { PersonalWire } from '../../data/wire/sync'
import { PROFILE_FIELDS, type ProfileField, WIRE_NAMES } from './fields'
import { forgetAccountFields, readAccountFields, writeAccountFields } from './storedProfile'

/**
 * The fields for which the account had a figure when this device last read or saved it. Only those can have been
 * removed on another device: a figure that the account never had stays here.
 */
export function createAccountFields() {
  let known = new Set(readAccountFields())
  const isGiven = (personal: Partial<PersonalWire>, field: ProfileField) =>
    (personal[WIRE_NAMES[field]] ?? null) !== null

  return {
    /** Whether the account has no figures, and never had any that this device knew of. */
    isBlank: (personal: Partial<PersonalWire>) =>
      known.size === 0 && !PROFILE_FIELDS.some((field) => isGiven(personal, field)),
    has: (field: ProfileField) => known.has(field),
    /** The fields that another device has removed since. */
    removedIn: (personal: Partial<PersonalWire>) =>
      [...known].filter((field) => personal[WIRE_NAMES[field]] === null),
    /**
     * Notes which fields the account has. Fields for which the answer is too old (`isTold` is false) stay as they were.
     */
    note(personal: Partial<PersonalWire>, isTold: (field: ProfileField) => boolean = () => true) {
      const next = PROFILE_FIELDS.filter((field) =>
        isTold(field) ? isGiven(personal, field) : known.has(field),
      )
      known = new Set(next)
      if (next.join() !== readAccountFields().join()) writeAccountFields(next)
    },
    /** For when nothing here is synced any more. */
    forget() {
      known = new Set()
      forgetAccountFields()
    },
    /** For when the person lets this browser store the list again. */
    store() {
      known = new Set([...known, ...readAccountFields()])
      writeAccountFields(known)
    },
    /** For when another tab has changed the list, or the stored profile was replaced. */
    readAgain() {
      known = new Set(readAccountFields())
    },
  }
}
