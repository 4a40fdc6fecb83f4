import { createStore } from '../../lib/store'

const changes = createStore(0)

/** Called when the answer to the cookie question has changed, here or in another tab, and when it has run out. */
export const announceConsent = () => changes.set((count) => count + 1)

/**
 * For code outside the component tree, and for forms: all of them hear of an answer at once, before the screen is drawn
 * again. After a yes, each stores what was typed without one. After a no, they have nothing to delete:
 * `purgePreferenceStorage` has done it. Returns a function that stops listening.
 */
export const onConsentChange = changes.subscribe
