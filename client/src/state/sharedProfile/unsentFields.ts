import type { PersonalWire, SyncBootWire } from '../../data/wire/sync'
import { type ProfileField, WIRE_NAMES } from './fields'
import { readUnsentFields, writeUnsentFields } from './storedProfile'

/**
 * The fields that the person has changed and that the account doesn't have yet. The account doesn't say when its own
 * figures were changed. So each field here knows which of them it is to replace, once that was read: if the account has
 * yet another one later on, that one is newer.
 */
export function createUnsentFields(figuresHere: () => PersonalWire) {
  let waiting = readUnsentFields()
  /** How many saves are on their way. */
  let saves = 0
  /** What was changed since the account was last asked. */
  let changed = new Set<ProfileField>()
  /** What was changed between the last two times that the account was asked. */
  let justChanged = new Set<ProfileField>()
  /** What waited when the account was last asked, and may have arrived there since. */
  let waitedBefore = new Set<ProfileField>()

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
      waitedBefore = new Set(waiting.keys())
    },
    /** Whether the figure here is newer than the one in the account's answer. */
    isNewerThanAnswer: (field: ProfileField) =>
      waiting.has(field) || changed.has(field) || waitedBefore.has(field),

    /**
     * Compares what waits with the account's answer. Where the account has the same figure, or a newer one, nothing waits
     * any longer. `wasOn` is whether the profile was synced until now.
     */
    compare(account: Partial<SyncBootWire['personal']>, { wasOn }: { wasOn: boolean }) {
      const here = figuresHere()
      // While the sync was off, the person may have gone on elsewhere. What they typed here then only fills gaps.
      const isBackOn = !wasOn && account.sync_enabled
      for (const [field, known] of waiting) {
        const theirs = account[WIRE_NAMES[field]]
        if (theirs === undefined || changed.has(field)) continue
        const replaced = known === undefined && isBackOn && !justChanged.has(field) ? null : known
        const isNewerThere = replaced !== undefined && theirs !== replaced
        if (isNewerThere || theirs === here[WIRE_NAMES[field]]) {
          waiting.delete(field)
          // In a field that was just changed, somebody may still be typing.
          if (!justChanged.has(field)) waitedBefore.delete(field)
        } else if (known === undefined && saves === 0) waiting.set(field, theirs)
      }
      writeUnsentFields(waiting)
    },

    /** To be called when all figures are sent. Call the function that it returns with whether they arrived. */
    send(sent: PersonalWire) {
      saves += 1
      return (haveArrived: boolean) => {
        saves -= 1
        if (!haveArrived) return
        const here = figuresHere()
        for (const field of waiting.keys())
          if (here[WIRE_NAMES[field]] === sent[WIRE_NAMES[field]]) waiting.delete(field)
        writeUnsentFields(waiting)
      }
    },

    /** For when the person lets this browser store the list again. */
    store,
    /** For when the stored profile was replaced, or another tab has changed some of its fields. */
    readAgain(changedElsewhere: readonly ProfileField[] = []) {
      for (const field of changedElsewhere) changed.add(field)
      waiting = readUnsentFields()
    },
  }
}
