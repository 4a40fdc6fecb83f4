import type { ProfileField } from './fields'
import { readUnsentFields, writeUnsentFields } from './storedProfile'

/** The fields that the person has changed and that the account doesn't have yet. */
export function createUnsentFields() {
  let waiting = new Set(readUnsentFields())
  let sending = new Set<ProfileField>()
  /** The fields that the next answer from the account may not replace. */
  let newerThanAnswer = new Set<ProfileField>()

  return {
    waiting: (): readonly ProfileField[] => [...waiting],
    add(field: ProfileField) {
      waiting.add(field)
      // Another tab may have added its own fields to the stored list.
      writeUnsentFields(new Set([...readUnsentFields(), field]))
      newerThanAnswer.add(field)
    },

    /** To be called when the account's figures are requested. */
    expectAnswer() {
      newerThanAnswer = new Set([...sending, ...waiting, ...readUnsentFields()])
    },
    /** Whether the field was changed since, here or in another tab. */
    isNewerThanAnswer: (field: string) =>
      [...newerThanAnswer, ...readUnsentFields()].includes(field as ProfileField),

    /** To be called when the waiting fields are sent. Call the function that it returns with whether they arrived. */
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

    /** For when the stored profile was replaced. */
    startOver() {
      waiting = new Set(readUnsentFields())
      sending = new Set()
    },
  }
}
