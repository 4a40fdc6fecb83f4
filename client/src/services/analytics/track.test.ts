import { beforeEach, expect, it, vi } from 'vitest'
import type { AnalyticsClient } from './client'

/** What the real client does with a consent, traps included. */
const vendor = {
  events: [] as string[],
  isOptedOut: false,
  starts: 0,
  sentAlong: {} as object,
  capture: (event: string) => vendor.isOptedOut || vendor.events.push(event),
  opt_in_capturing: () => (vendor.isOptedOut = false),
  opt_out_capturing: () => (vendor.isOptedOut = true),
  register: (properties: object) => Object.assign(vendor.sentAlong, properties),
  reset: () => Object.assign(vendor, { isOptedOut: false, sentAlong: {} }),
  getFeatureFlag: (key: string) => ({ on: true, off: false, variant: 'b' })[key],
}

vi.mock('./client', () => ({
  startClient() {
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

it('records only between a yes and a no', async () => {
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
  // A sign-out makes the client forget the refusal too.
  analytics.resetAnalytics()
  analytics.track('signed out')
  expect(vendor.events).toHaveLength(2)

  analytics.optInAnalytics()
  analytics.track('again')
  expect(vendor.events.at(-1)).toBe('again')
  expect(vendor.sentAlong).toHaveProperty('app_version')
  expect(vendor.starts).toBe(1)
})

it('starts nothing when the yes is taken back while the client loads', async () => {
  analytics.optInAnalytics()
  analytics.track('unwanted')
  analytics.optOutAnalytics()
  await vi.waitFor(() => expect(analytics.isAnalyticsActive()).toBe(false))
  expect(vendor.starts).toBe(0)

  analytics.optInAnalytics()
  await untilLoaded()
  expect(vendor.events).toEqual([])
})
