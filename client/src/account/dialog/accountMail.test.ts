// @vitest-environment jsdom
import { afterEach, beforeEach, expect, test } from 'vitest'
import { closeBrowser, openPage, startBrowser } from '../../../test/accountPage'
import { fakeAccounts } from '../../../test/fakeAccounts'

beforeEach(() => startBrowser())
afterEach(closeBrowser)

test.each([
  ['has an account', [], '/auth/send-reset'],
  ['is new', [{}], '/resend'],
])(
  'after a sign-up, “Resend email” sends what the person got before, if the address %s',
  async (_, identities, path) => {
    const service = fakeAccounts({})
    service.planned['POST /signup'] = [{ body: { id: 'ada', email: 'ada@example.ca', identities } }]
    const page = await openPage()
    await page.signup('ada@example.ca', 'ada', 'Secret123')
    const before = service.calls.length
    const { mailConfirmation } = await import('./accountMail')
    await mailConfirmation('ada@example.ca', null)
    service.planned[`POST ${path}`] = [{ status: 429, body: {} }]
    await expect(mailConfirmation('ada@example.ca', null)).rejects.toThrow('Too many tries in a row.')
    expect(service.calls.slice(before).map(({ call }) => call)).toEqual([`POST ${path}`, `POST ${path}`])
  },
)
