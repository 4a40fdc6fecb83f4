import { expect, test, vi } from 'vitest'
import { plannedApi } from '../../../test/plannedApi'
import { parseBrokerCsv } from './read/parseBrokerCsv'
import { submitCsvWaitlist } from './waitlist'

vi.mock('../../services/backend/apiFetch', async () => (await import('../../../test/plannedApi')).mockedApi)

test('no account number leaves the device, not even half of one', async () => {
  plannedApi.answers['POST /csv-waitlist'] = { peers_waiting: 2, user_details_saved: null }
  const bytes = new TextEncoder().encode(`${'Compte '.repeat(16)}XK4729301\nXK4729301,25.00,2024-01-15`)
  const file = { bytes, parsed: parseBrokerCsv(bytes) }
  const wish = { email: ' a@b.ca ', broker: ' Disnat ', details: ' ', sharesFile: true }
  expect(await submitCsvWaitlist(file, wish, 'fr')).toEqual({ peers: 2, note: null })
  await submitCsvWaitlist(file, { ...wish, sharesFile: false }, 'fr')
  const [shared, kept] = plannedApi.calls.map(({ json }) => json)
  expect(shared).toMatchObject({ email: 'a@b.ca', broker_guess: 'Disnat', user_details: null })
  expect(shared).toHaveProperty(
    'sanitized_file',
    expect.stringMatching(/\n\[REDACTED-2\],25\.00,2024-01-15$/),
  )
  expect(kept).toHaveProperty('sanitized_file', null)
  expect(JSON.stringify([shared, kept])).not.toContain('XK47')
})
