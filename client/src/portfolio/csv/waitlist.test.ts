import { expect, test, vi } from 'vitest'
import { plannedApi } from '../../../test/plannedApi'
import { parseBrokerCsv } from './read/parseBrokerCsv'
import { submitCsvWaitlist } from './waitlist'
import { TEXTS } from './waitlistTexts'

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

test.each([
  [
    'en',
    'Symbol,Quantity,Average Cost,Market Value,Currency,Account',
    ['XEQT,10.5,30,"1,400.00",CAD,TFSA', 'TDB900,12,20,300,CAD,TFSA', 'CASH,,,500,CAD,TFSA'],
  ],
  [
    'fr',
    'Symbole;Quantité;Valeur comptable;Valeur marchande;Devise;Type de compte',
    ['XEQT;10,5;315;1 400,00 $;CAD;CELI', 'TDB900;12;240;300;CAD;CELI', 'CASH;;;500;CAD;CELI'],
  ],
] as const)(
  'a spreadsheet with the columns that the form names comes in whole: %s',
  (language, header, lines) => {
    for (const column of header.split(/[,;]/)) expect(TEXTS[language].ownSheet).toContain(column)
    const { rows } = parseBrokerCsv(new TextEncoder().encode([header, ...lines].join('\n')))
    const held = rows.map(({ accountName, quantity, ticker, bookValue, marketValue }) =>
      [accountName, quantity, ticker, bookValue, marketValue].join(' '),
    )
    expect(held).toEqual([
      'TFSA 10.5 XEQT.TO 315 1400',
      'TFSA 12 TDB900 240 300',
      'TFSA 500 UNLISTED-CASH 500 500',
    ])
  },
)
