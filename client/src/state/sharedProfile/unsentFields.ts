import type { PersonalWire } from '../../data/wire/sync'
import { type ProfileField, WIRE_NAMES } from './fields'
import { readUnsentFields, writeUnsentFields } from './storedProfile'

/**
 * The fields that the person has changed and that the account doesn't have yet. The account doesn't say when its own
 * figures were changed. So each field here knows which of them it is to replace, once that was read: if the account has
 * yet another one later on, that one is newer.
 */
export function createUnsentFields(figuresHere: () => PersonalWire) {
  let waiting = readUnsentFields()
  /** What was changed since the account was last asked. */
  let changed = new Set<ProfileField>()
  /** What was changed between the last two times that the account was asked. */
  let justChanged = new Set<ProfileField>()

  function store() {
    // Another tab may have added its own fields to the stored list.
    waiting = new Map([...readUnsentFields(), ...waiting])
    writeUnsentFields(waiting)
  }

  return {
    waiting: (): readonly ProfileField[] => [...waiting.keys()],
    add(field: ProfileField) {
      waiting.set(field, undefined)
      changed.add(field)
      store()
    },

    /** To be called when the account's figures are requested. */
    expectAnswer() {
      justChanged = changed
      changed = new Set()
    },
    /** Whether the figure here is newer than the one in the account's answer. */
    isNewerThanAnswer: (field: ProfileField) => waiting.has(field) || changed.has(field),

    /**
     * Compares what waits with the account's answer. Where the account has got another figure since, nothing waits any
     * longer. When the sync `isBackOn`, the person may have gone on elsewhere: what was typed here while it was off, and
     * couldn't be compared since, only fills gaps.
     */
    compare(account: Partial<PersonalWire>, { isBackOn }: { isBackOn: boolean }) {
      for (const [field, known] of waiting) {
        if (changed.has(field)) continue
        const theirs = account[WIRE_NAMES[field]] ?? null
        const atFirst = isBackOn && !justChanged.has(field) ? null : theirs
        const replaced = known === undefined ? atFirst : known
        if (theirs === replaced) waiting.set(field, theirs)
        else waiting.delete(field)
      }
      writeUnsentFields(waiting)
    },

    /** To be called once the account has saved these figures. What was changed since still waits. */
    noteSaved(figures: PersonalWire) {
      const here = figuresHere()
      for (const field of waiting.keys())
        if (here[WIRE_NAMES[field]] === figures[WIRE_NAMES[field]]) waiting.delete(field)
      writeUnsentFields(waiting)
    },

    /** For when the person lets this browser store the list again. */
    store,
    /**
     * For when the stored profile was replaced, or another tab has changed some of its fields. It may also have sent what
     * waits: an answer that is still on its way is then too old.
     */
    readAgain(changedElsewhere: readonly ProfileField[] = []) {
      for (const field of [...changedElsewhere, ...waiting.keys()]) changed.add(field)
      waiting = readUnsentFields()
    },
  }
}
