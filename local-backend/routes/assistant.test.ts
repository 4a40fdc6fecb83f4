import { expect, test } from 'vitest'
import { testBackend } from '../testBackend'

const entry = (ticker: string, totalValue: number, sector: string, currency = 'CAD') => ({
  ticker,
  totalValue,
  sector,
  currency,
  price: totalValue,
  shares: 1,
  accountName: null,
})
const ask = (content: string, portfolioSnapshot: unknown[]) => ({
  messages: [{ role: 'user', content }],
  portfolioSnapshot,
})

test.each([
  [
    'How diversified am I?',
    // Held in two accounts and in US dollars, so it is worth more than its number says.
    [
      entry('AAPL', 400, 'Technology', 'USD'),
      entry('AAPL', 100, 'Technology', 'USD'),
      entry('RY.TO', 600, 'Financial_Services'),
    ],
    /^This portfolio has 2 positions, worth \$1,\d{3} in all\. The largest is AAPL, with 5\d%\. By sector, Technology .* sample/s,
  ],
  [
    'Quelle est ma plus grande position\u00a0?',
    [entry('UNLISTED-CASH', 300, 'Cash')],
    /compte 1 position, d’une valeur de 300\u00a0\$\. La plus grande est Liquidités, avec 100\u00a0%\..* exemple/s,
  ],
  [
    'What do I own?',
    [
      { ...entry('RY.TO', 600, ''), sector: { toString: 'x' } },
      { ...entry('TD.TO', 0, ''), totalValue: {} },
    ],
    /^This portfolio has 2 positions, worth \$600 in all\..* By sector, Other .* sample/s,
  ],
  ['What do I own?', [], /^There are no holdings.* sample/s],
  ['Combien vaut mon portefeuille\u00a0?', [entry('X', 0, 'Other')], /^Aucun titre .* valeur.* exemple/s],
])('"%s" gets a true answer in its language', async (question, holdings, answer) => {
  const { call } = testBackend()
  const { status, body } = await call('POST', '/api/ai/chat', ask(question, holdings))
  expect([status, body.choices[0].message.content]).toEqual([200, expect.stringMatching(answer)])
})

test('an answer about what somebody owns is kept nowhere, and a wrong question is refused', async () => {
  const { backend, as } = testBackend()
  const jo = await as('jo')
  const post = (body: unknown) => jo('POST', '/api/ai/chat', body, { 'Idempotency-Key': 'one' })
  expect((await post(ask('How much?', []))).status).toBe(200)
  expect(backend.store.list('answers')).toEqual([])
  for (const body of [
    { messages: [], portfolioSnapshot: [] },
    { messages: [{ role: 'user', content: 'a' }] },
  ]) {
    expect((await post(body)).status).toBe(400)
  }
})
