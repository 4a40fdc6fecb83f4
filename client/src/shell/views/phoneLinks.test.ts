// @vitest-environment jsdom
import { renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { closeBrowser, openPage, startBrowser } from '../../../test/accountPage'
import { fakeAccounts } from '../../../test/fakeAccounts'
import { fakePhone } from '../../services/hosts/fakePhone'

const ADA = 'ada@example.ca'

const phone = fakePhone()
beforeEach(() => startBrowser())
afterEach(() => {
  phone.remove()
  closeBrowser()
})

test('a phone that ended the app during a sign-in opens it again with the answer, and the person is there', async () => {
  const service = fakeAccounts({ [ADA]: { id: 'ada', password: '', username: 'ada' } })
  service.planned['POST /token?grant_type=pkce'] = [{ body: service.sessionOf(ADA) }]
  await (await openPage()).loginWithGoogle()

  const page = await openPage()
  const { usePhoneLinks } = await import('./usePhoneLinks')
  renderHook(usePhoneLinks)
  // The code of the native side is loaded first.
  await vi.waitFor(() => expect(phone.isHeard('App.appUrlOpen')).toBe(true))
  expect(page.person()).toBe('guest')
  phone.send('App.appUrlOpen', { url: 'ca.talvo.app://auth/callback?code=abc' })
  await vi.waitFor(() => expect(page.person()).toBe('ada'))
})
