// @vitest-environment jsdom
// @vitest-environment-options {"url": "https://talvo.example/app"}
import { gunzipSync } from 'node:zlib'
import { expect, it, vi } from 'vitest'

vi.mock('../../data/buildSettings', () => ({
  ANALYTICS: { key: 'key', host: 'https://statistics.example' },
  APP_VERSION: '1.2.3',
}))

/** What the service has switched on for everybody. */
const SWITCHED_ON = {
  capturePerformance: true,
  sessionRecording: {
    endpoint: '/s/',
    networkPayloadCapture: { recordBody: true, recordHeaders: true },
    masking: { maskAllInputs: false, maskTextSelector: null },
    scriptConfig: { script: 'posthog-recorder' },
  },
}

/** Tells of one request to the backend. */
class RequestObserver {
  static supportedEntryTypes = ['resource']
  constructor(private readonly tell: (list: object) => void) {}
  observe() {
    const request = { name: 'https://talvo.example/api/quote/AAPL' }
    const entry = { ...request, entryType: 'resource', initiatorType: 'beacon', toJSON: () => request }
    this.tell({ getEntries: () => [entry] })
  }
  disconnect() {}
}

/** The recorder packs each snapshot by itself. */
const unpacked = (body: string) =>
  JSON.stringify(JSON.parse(body), (_name, value) =>
    typeof value === 'string' && value.startsWith('\x1f\x8b')
      ? gunzipSync(Buffer.from(value, 'latin1')).toString()
      : value,
  )

it('records neither amounts nor requests, whatever the service is set to', async () => {
  const recorded: string[] = []
  vi.stubGlobal('fetch', async (address: string, { body = '' }: { body?: string } = {}) => {
    if (address.includes('/s/')) recorded.push(unpacked(body))
    return Response.json(SWITCHED_ON)
  })
  vi.stubGlobal('PerformanceObserver', RequestObserver)
  // Nothing is sent of a page that nobody has seen and touched.
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('visible')
  document.body.innerHTML = '<p>$1,250 by ada@example.ca</p><input value="Maple">'
  // The vendor's client keeps the functions that it finds when it is loaded.
  const { startClient } = await import('./client')
  startClient()
  await vi.waitFor(() => {
    document.body.click()
    expect(recorded.join()).toContain('$0,000 by [EMAIL]')
  }, 30_000)
  expect(recorded.join()).not.toMatch(/AAPL|Maple/)
})
