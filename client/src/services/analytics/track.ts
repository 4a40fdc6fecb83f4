import { ANALYTICS, APP_VERSION } from '../../data/buildSettings'
import type { AnalyticsClient } from './client'

export type EventProperties = Record<string, unknown>

// Usage statistics need the person's consent: before it, not even the client's code is loaded.

/** True once consent was given since the page was loaded, even if it was withdrawn later. */
let started = false
let consented = false
let client: AnalyticsClient | null = null
/** Calls that came while the client was loading. */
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
    // There is no network, or the browser blocks the code.
  }
  // If loading failed, or consent was withdrawn meanwhile, the next consent starts again from the beginning.
  started = client !== null
  for (const action of waiting) withClient(action)
  waiting = []
}

/** Starts measuring, once for each loaded page. Call it only with the person's consent. */
export function initAnalytics() {
  if (started || !ANALYTICS.key) return
  started = true
  consented = true
  void load()
}

/** The person gave consent, for the first time or again. */
export function optInAnalytics() {
  if (!started) return initAnalytics()
  consented = true
  client?.set_config({ advanced_disable_flags: false })
  client?.opt_in_capturing({ captureEventName: false })
  client?.reloadFeatureFlags()
}

/** The person withdrew consent: nothing more is recorded, and their identity is forgotten. */
export function optOutAnalytics() {
  consented = false
  waiting = []
  // Opting out stops only the events. The client would still ask for feature flags, and send the person's id with them.
  client?.set_config({ advanced_disable_flags: true })
  client?.opt_out_capturing()
  resetAnalytics()
}

export const isAnalyticsActive = () => started

/** Records what a person did, with a few small facts: `track('theme_changed', { theme: 'dark' })`. */
export function track(event: string, properties?: EventProperties) {
  withClient((started) => started.capture(event, properties))
}

/** The same function: `track` already drops events without consent. */
export const trackIfActive = track

export function identifyAnalyticsUser(personId: string, properties: EventProperties) {
  withClient((started) => started.identify(personId, properties))
}

/** Forgets the person's identity, as at a sign-out. */
export function resetAnalytics() {
  withClient((started) => {
    started.reset()
    // The reset also removed the version, which every event must have.
    started.register({ app_version: APP_VERSION })
    // The reset also removed the refusal, so the client would begin to record again.
    if (!consented) started.opt_out_capturing()
  })
}

/** Facts that keep the first value ever sent. `whenSent` is never called if the client can't be loaded. */
export function setPersonPropertiesOnce(properties: EventProperties, whenSent?: () => void) {
  withClient((started) => {
    started.setPersonProperties(undefined, properties)
    whenSent?.()
  })
}

/** Null unless the flag is known and is true or false. */
export function analyticsFeatureFlag(key: string): boolean | null {
  const value = client?.getFeatureFlag(key)
  return typeof value === 'boolean' ? value : null
}
