import type { ProfileField } from './fields'
import { readUnsentFields, writeUnsentFields } from './storedProfile'

/** The fields that the person has typed and the account doesn't have yet. */
export function createUnsentFields() {
  let waiting = new Set(readUnsentFields())
  let sending = new Set<ProfileField>()
  /** What an answer on its way from the account may not replace. */
  let newerThanAnswer = new Set<ProfileField>()

  return {
    waiting: (): readonly ProfileField[] => [...waiting],
    add(field: ProfileField) {
      waiting.add(field)
      // Another tab may have marked its own.
      writeUnsentFields(new Set([...readUnsentFields(), field]))
      newerThanAnswer.add(field)
    },

    /** The account is asked for its figures. */
    expectAnswer() {
      newerThanAnswer = new Set([...sending, ...waiting, ...readUnsentFields()])
    },
    /** Typed here, or in another tab. */
    isNewerThanAnswer: (field: string) =>
      [...newerThanAnswer, ...readUnsentFields()].includes(field as ProfileField),

    /** All that wait are on their way. What it returns is to be called with whether they arrived. */
    send() {
      const sent = waiting
      sending = sent
      waiting = new Set()
      return (arrived: boolean) => {
        if (sending === sent) sending = new Set()
        if (arrived)
          writeUnsentFields(readUnsentFields().filter((field) => !sent.has(field) || waiting.has(field)))
        else waiting = new Set([...sent, ...waiting])
      }
    },

    /** The profile in the storage is another one. */
    startOver() {
      waiting = new Set(readUnsentFields())
      sending = new Set()
    },
  }
}
