import { createStore } from '../../lib/store'

const changes = createStore(0)

/** Called at once when somebody answers the cookie question here, and soon after any other change of the answer. */
export const announceConsent = () => changes.set((count) => count + 1)

/**
 * For code outside the component tree, and for forms: all of them hear of an answer at the same time. After a yes, each
 * stores what was typed without one. After a no, they have nothing to delete: `purgePreferenceStorage` has done it.
 * Returns a function that stops listening.
 */
export const onConsentChange = changes.subscribe
