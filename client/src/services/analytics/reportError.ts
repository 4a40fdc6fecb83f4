import { scrubPii } from './privacy'
import { track } from './track'

const MAX_MESSAGE_LENGTH = 200

/**
 * What may leave the device of an error's message: cleaned first, for a cut could hide half an address. In
 * these reports the mark is spelled in small letters.
 */
export const reportableMessage = (message: string) =>
  scrubPii(message).replaceAll('[EMAIL]', '[email]').slice(0, MAX_MESSAGE_LENGTH)

/** Counts what went wrong. It never fails itself. */
export function reportError(error: unknown, context?: string) {
  try {
    const { message } = error instanceof Error ? error : new Error((error ?? '') as string)
    track('error_reported', {
      error_message: reportableMessage(context ? `${context}: ${message}` : message),
      context: context ?? 'unknown',
      url: window.location.origin,
    })
  } catch {
    // A thrown value without a text form.
  }
}
