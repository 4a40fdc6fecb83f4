import type { PersonalWire } from '../../data/wire/sync'
import { PROFILE_FIELDS, type ProfileField, WIRE_NAMES } from './fields'
import { readAccountFields, writeAccountFields } from './storedProfile'

/**
 * The fields of which the account had a figure when this device last read or saved it. Only such a figure can have been
 * removed elsewhere: what the account never had stays here.
 */
export function createAccountFields() {
  let known = new Set(readAccountFields())
  const isGiven = (personal: Partial<PersonalWire>, field: ProfileField) =>
    (personal[WIRE_NAMES[field]] ?? null) !== null

  return {
    /** It has no figure, and never had one that this device knew of. */
    isBlank: (personal: Partial<PersonalWire>) =>
      known.size === 0 && !PROFILE_FIELDS.some((field) => isGiven(personal, field)),
    has: (field: ProfileField) => known.has(field),
    /** Removed by another device since. */
    removedIn: (personal: Partial<PersonalWire>) =>
      [...known].filter((field) => personal[WIRE_NAMES[field]] === null),
    /** What the answer is too old to tell stays as it was. */
    note(personal: Partial<PersonalWire>, isTold: (field: ProfileField) => boolean = () => true) {
      const next = PROFILE_FIELDS.filter((field) =>
        isTold(field) ? isGiven(personal, field) : known.has(field),
      )
      if (next.join() === [...known].join()) return
      known = new Set(next)
      writeAccountFields(next)
    },
    /** Another tab has noted them, or the profile in the storage is another one. */
    readAgain() {
      known = new Set(readAccountFields())
    },
  }
}
