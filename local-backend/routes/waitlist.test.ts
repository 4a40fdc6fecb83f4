/*
 * Sends wishes for one broker from two addresses and checks the number of others who wait, the
 * trimmed details and the limit on the broker's name.
 */
import { expect, test } from 'vitest'
import { testBackend } from '../testBackend'

const WISH = {
  email: 'ann@example.ca',
  broker_guess: 'Disnat',
  file_size_bytes: 40,
  file_first_line: 'Titre;Solde',
  file_encoding: 'UTF-8',
  sanitized_file: null,
  user_details: ' Two accounts ',
}

test('anyone who waits for a broker hears how many others do, and counts once', async () => {
  const { call } = testBackend()
  const ask = async (change: object) => (await call('POST', '/api/csv-waitlist', { ...WISH, ...change })).body
  expect(await ask({})).toEqual({ peers_waiting: 0, user_details_saved: 'Two accounts' })
  // The address differs only in case, so Bob must still find one person waiting, not two.
  await ask({ email: 'ANN@example.ca' })
  const file = 'x'.repeat(5 * 1024 * 1024)
  expect(await ask({ email: 'bob@example.ca', broker_guess: ' disnat', sanitized_file: file })).toMatchObject(
    {
      peers_waiting: 1,
    },
  )
  expect(await ask({ broker_guess: 'x'.repeat(101) })).toMatchObject({ code: 'INVALID_INPUT' })
})
