import { createStore } from '../../lib/store'

const changes = createStore(0)

/** Called after another answer to the cookie question was stored, here or in another tab. */
export const announceConsent = () => changes.set((count) => count + 1)

/**
 * For code outside the component tree, and for forms: all of them hear of an answer at once, before the screen is drawn
 * again. Returns a function that stops listening.
 */
export const onConsentChange = changes.subscribe
