import { scrubPii } from './scrubPii'
import { track } from './track'

const MAX_MESSAGE_LENGTH = 200

/**
 * The part of an error's message that may be sent. It is cleaned before it is shortened: half an address would no
 * longer be recognized. These reports write the placeholder in small letters.
 */
export const reportableMessage = (message: string) =>
  scrubPii(message).replaceAll('[EMAIL]', '[email]').slice(0, MAX_MESSAGE_LENGTH)

/** Counts an error. It never throws one itself. */
export function reportError(error: unknown, context?: string) {
  try {
    const { message } = error instanceof Error ? error : new Error((error ?? '') as string)
    track('error_reported', {
      error_message: reportableMessage(context ? `${context}: ${message}` : message),
      context: context ?? 'unknown',
      url: window.location.origin,
    })
  } catch {
    // The thrown value can't be turned into text.
  }
}
