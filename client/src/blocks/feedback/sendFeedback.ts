import type { FeedbackWire } from '../../data/wire/feedback'
import type { Language } from '../../lib/language'
import { apiFetch } from '../../services/backend/apiFetch'
import { readToolConfig } from '../../state/toolStorage/toolStorage'

const MAX_BROWSER_LENGTH = 200

interface FeedbackMessage {
  toolKey: string
  /** One to five stars, 0 for none. */
  rating: number
  message: string
  language: Language
  /** The same for each attempt to send the same message. */
  key?: string
}

/** Sends the feedback with the browser and the calculator's fields, so that the situation can be reproduced. */
export function sendFeedback({ toolKey, rating, message, language, key }: FeedbackMessage) {
  const json: FeedbackWire = {
    tool_key: toolKey,
    rating: rating || null,
    message,
    metadata: {
      browser: navigator.userAgent.slice(0, MAX_BROWSER_LENGTH),
      platform: navigator.platform,
      language,
      screenWidth: window.innerWidth,
    },
    tool_snapshot: readToolConfig(toolKey) ?? {},
  }
  const headers = key ? { 'Idempotency-Key': key } : undefined
  return apiFetch('/feedback', { method: 'POST', json, headers, silent: true })
}
