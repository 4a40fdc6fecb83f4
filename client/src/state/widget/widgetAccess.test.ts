import { beforeEach, expect, test, vi } from 'vitest'
import { plannedApi } from '../../../test/plannedApi'
import { fakePhone } from '../../services/hosts/fakePhone'
import { clearWidgetAccess, provisionWidgetAccess } from './widgetAccess'

vi.mock('../../services/backend/apiFetch', async () => (await import('../../../test/plannedApi')).mockedApi)

const TOKEN = 'POST /widget/token'
const phone = fakePhone()
const given = () => phone.calls.filter(({ name }) => name === 'Widget.setWidgetCredentials')

beforeEach(() => {
  plannedApi.reset()
  phone.calls.length = 0
})

test('the widget gets its own credential, and only over a secure connection', async () => {
  plannedApi.answers[TOKEN] = { token: 'abc' }
  await provisionWidgetAccess('http://talvo.example/api')
  expect(plannedApi.calls).toEqual([])
  await provisionWidgetAccess('HTTPS://talvo.example/api')
  expect(given()).toMatchObject([{ options: { token: 'abc', apiBase: 'HTTPS://talvo.example/api' } }])
})

test.each([undefined, null, {}, { token: '' }, { token: 5 }])(
  'an answer of %o changes nothing',
  async (answer) => {
    plannedApi.answers[TOKEN] = answer
    await provisionWidgetAccess('https://talvo.example/api')
    expect(given()).toEqual([])
  },
)

test('a credential that arrives after the sign-out is dropped', async () => {
  let answer = (_: unknown) => {}
  plannedApi.answers[TOKEN] = new Promise((resolve) => {
    answer = resolve
  })
  const asked = provisionWidgetAccess('https://talvo.example/api')
  await clearWidgetAccess()
  answer({ token: 'abc' })
  await asked
  expect(given()).toEqual([])
})
