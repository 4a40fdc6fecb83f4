/*
 * Checks the operators' e-mail template routes through a whole test backend, as a signed-in
 * operator calls them. The first test renders each combination of template, example and language
 * that the list offers. The second sends tests and reads them back from the test outbox.
 */
import { expect, test } from 'vitest'
import type { EmailTemplateRecord } from '../../client/src/data/wire/admin/emailTemplates'
import { testBackend } from '../testBackend'

test('every message is composed whole from each example, and nothing typed by others becomes markup', async () => {
  const { as } = testBackend()
  const sam = await as('sam', { isOperator: true })
  const { emails }: { emails: EmailTemplateRecord[] } = (await sam('GET', '/api/admin/email-templates')).body
  expect(emails.length).toBeGreaterThanOrEqual(5)
  for (const { key, languages, variants } of emails) {
    for (const language of languages) {
      for (const { id } of variants) {
        const query = new URLSearchParams({ variant: id, language })
        const { body } = await sam('GET', `/api/admin/email-templates/${key}/render?${query}`)
        const name = `${key} ${id} ${language}`
        expect([body.key, body.variantId], name).toEqual([key, id])
        for (const part of [body.subject, body.text, body.html]) {
          expect(part, name).toMatch(/\w{4}/)
          // A value left out would show as the word undefined, as empty brackets or as two blanks
          // before a word.
          expect(part, name).not.toMatch(/undefined|\(\)| {2}\w/)
        }
        expect(body.html, name).not.toContain('<script')
      }
    }
  }
})

test('a test goes to the operator who asks, whatever the request says', async () => {
  const { as, call } = testBackend()
  const sam = await as('sam', { isOperator: true })
  const send = async (key: string, body: object) =>
    (await sam('POST', `/api/admin/email-templates/${key}/send`, body)).body
  const wish = { variant: 'usual', language: 'fr', to: 'jo@example.com', sentTo: 'jo@example.com' }
  expect(await send('recovery', wish)).toEqual({ sentTo: 'sam@example.com' })
  const mails = (await call('GET', '/__test/outbox')).body
  expect(mails).toEqual([expect.stringMatching(/^To: sam@.*\n.*\nSubject: \[TEST\] Choisissez/)])
  // Objects inherit a constructor, so a plain lookup would find one. This refusal comes before the
  // count.
  expect((await send('constructor', wish)).code).toBe('NOT_FOUND')
  // With the first test, these 29 make 30, the full allowance, so the next one is refused.
  for (let count = 1; count < 30; count++) await send('recovery', wish)
  expect((await send('recovery', wish)).code).toBe('RATE_LIMITED')
})
