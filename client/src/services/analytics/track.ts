import { ANALYTICS, APP_VERSION } from '../../data/buildSettings'
import type { AnalyticsClient } from './client'

export type EventProperties = Record<string, unknown>

// Usage statistics exist only with the person's consent: before it not even the client's code is loaded.

/** Consent was given in this page's life; withdrawing it doesn't change that. */
let started = false
let consented = false
let client: AnalyticsClient | null = null
/** What happened while the client was loading. */
let waiting: ((client: AnalyticsClient) => void)[] = []

function withClient(action: (client: AnalyticsClient) => void) {
  if (client) action(client)
  else if (started && consented) waiting.push(action)
}

async function load() {
  try {
    const { startClient } = await import('./client')
    if (consented) client = startClient()
  } catch {
    // No network, or something in the browser that blocks it.
  }
  // Failed, or withdrawn in the meantime: as if nothing had been started.
  started = client !== null
  for (const action of waiting) withClient(action)
  waiting = []
}

/** Starts measuring, once per page. Only for a person who agreed to it. */
export function initAnalytics() {
  if (started || !ANALYTICS.key) return
  started = true
  consented = true
  void load()
}

/** The person agreed, now or again. */
export function optInAnalytics() {
  if (!started) return initAnalytics()
  consented = true
  client?.set_config({ advanced_disable_flags: false })
  client?.opt_in_capturing({ captureEventName: false })
  client?.reloadFeatureFlags()
}

/** The person withdrew: nothing more is recorded, and who they are is forgotten. */
export function optOutAnalytics() {
  consented = false
  waiting = []
  // A refusal ends the events alone: the client would go on asking for flags, and say who asks.
  client?.set_config({ advanced_disable_flags: true })
  client?.opt_out_capturing()
  resetAnalytics()
}

export const isAnalyticsActive = () => started

/** Records what a person did, with a few small facts: `track('theme_changed', { theme: 'dark' })`. */
export function track(event: string, properties?: EventProperties) {
  withClient((started) => started.capture(event, properties))
}

/** The same: an event without consent is dropped before any client sees it. */
export const trackIfActive = track

export function identifyAnalyticsUser(personId: string, properties: EventProperties) {
  withClient((started) => started.identify(personId, properties))
}

/** Forgets who the person is, as at a sign-out. */
export function resetAnalytics() {
  withClient((started) => {
    started.reset()
    // The version goes with everything else that the client was told to send along.
    started.register({ app_version: APP_VERSION })
    // The client forgets the withdrawn consent as well, and would begin to record again.
    if (!consented) started.opt_out_capturing()
  })
}

/** Facts of which the first value ever sent stays. `whenSent` is never called if the client can't be loaded. */
export function setPersonPropertiesOnce(properties: EventProperties, whenSent?: () => void) {
  withClient((started) => {
    started.setPersonProperties(undefined, properties)
    whenSent?.()
  })
}

/** Null unless the flag is known and is a plain yes or no. */
export function analyticsFeatureFlag(key: string): boolean | null {
  const value = client?.getFeatureFlag(key)
  return typeof value === 'boolean' ? value : null
}
