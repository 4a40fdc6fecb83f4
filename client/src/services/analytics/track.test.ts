import { beforeEach, expect, it, vi } from 'vitest'
import type { AnalyticsClient } from './client'

/** Behaves like the vendor's client when consent is given or withdrawn, with its traps. */
const vendor = {
  events: [] as string[],
  isOptedOut: false,
  isBlocked: false,
  starts: 0,
  firstFacts: [] as object[],
  sentAlong: {} as object,
  capture: (event: string) => vendor.isOptedOut || vendor.events.push(event),
  opt_in_capturing: () => (vendor.isOptedOut = false),
  opt_out_capturing: () => (vendor.isOptedOut = true),
  register: (properties: object) => Object.assign(vendor.sentAlong, properties),
  setPersonProperties: (_facts: undefined, first: object) => vendor.firstFacts.push(first),
  reset: () => Object.assign(vendor, { isOptedOut: false, sentAlong: {} }),
  set_config: () => {},
  reloadFeatureFlags: () => {},
  getFeatureFlag: (key: string) => ({ on: true, off: false, variant: 'b' })[key],
}

vi.mock('./client', () => ({
  startClient() {
    if (vendor.isBlocked) throw new Error('blocked')
    vendor.starts += 1
    return vendor as unknown as AnalyticsClient
  },
}))

let analytics: typeof import('./track')

beforeEach(async () => {
  Object.assign(vendor, { events: [], isOptedOut: false, starts: 0 })
  vi.stubEnv('TALVO_PUBLIC_ANALYTICS_KEY', 'key')
  vi.resetModules()
  analytics = await import('./track')
})

const untilLoaded = () => vi.waitFor(() => expect(analytics.analyticsFeatureFlag('on')).toBe(true))

it('records only between consent and its withdrawal', async () => {
  analytics.track('before')
  expect([analytics.isAnalyticsActive(), analytics.analyticsFeatureFlag('off')]).toEqual([false, null])
  analytics.optInAnalytics()
  analytics.track('while the client loads')
  await untilLoaded()
  analytics.trackIfActive('after')
  expect(vendor.events).toEqual(['while the client loads', 'after'])
  expect(['off', 'variant', 'unknown'].map(analytics.analyticsFeatureFlag)).toEqual([false, null, null])

  analytics.optOutAnalytics()
  analytics.track('withdrawn')
  // At a sign-out the client also forgets that the person refused.
  analytics.resetAnalytics()
  analytics.track('signed out')
  expect(vendor.events).toHaveLength(2)

  analytics.optInAnalytics()
  analytics.track('again')
  expect(vendor.events.at(-1)).toBe('again')
  expect(vendor.sentAlong).toHaveProperty('app_version')
  expect(vendor.starts).toBe(1)
})

it('starts nothing when consent is withdrawn while the client loads', async () => {
  analytics.optInAnalytics()
  analytics.track('unwanted')
  analytics.optOutAnalytics()
  await vi.waitFor(() => expect(analytics.isAnalyticsActive()).toBe(false))
  expect(vendor.starts).toBe(0)

  analytics.optInAnalytics()
  await untilLoaded()
  expect(vendor.events).toEqual([])
})

it('tells where a person came from once, and not before the client has loaded', async () => {
  vi.stubGlobal('window', { location: new URL('https://talvo.example/?utm_source=news') })
  vi.stubGlobal('document', { referrer: '' })
  const { captureAttribution, registerAttribution } = await import('./attribution')
  captureAttribution()
  vendor.isBlocked = true
  analytics.optInAnalytics()
  registerAttribution()
  await vi.waitFor(() => expect(analytics.isAnalyticsActive()).toBe(false))

  vendor.isBlocked = false
  analytics.optInAnalytics()
  registerAttribution()
  await untilLoaded()
  captureAttribution()
  registerAttribution()
  expect(vendor.firstFacts).toEqual([{ acquisition_channel: 'campaign', acquisition_source: 'news' }])
})
