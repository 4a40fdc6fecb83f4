// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { MemoryRouter, useLocation } from 'react-router'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { signedIn } from '../../../test/signedIn'
import type { MainView } from '../../data/windowEvents'
import { onWindowEvent, sendWindowEvent } from '../../services/windowEvents'
import { AuthContext, GUEST } from '../../state/auth/authContext'
import { CookieConsentProvider } from '../../state/consent/CookieConsentProvider'
import { ACCEPT_ALL_CONSENT, REJECT_ALL_CONSENT, writeConsentRecord } from '../../state/consent/consentRecord'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { toastStore } from '../../state/toasts/toasts'
import { AppNav } from './AppNav'

vi.mock('../../services/backend/apiFetch', async () => (await import('../../../test/plannedApi')).mockedApi)

const settings = vi.hoisted(() => ({ isReachable: true }))
vi.mock('../../account/settings/ProfileModal', () => ({
  get ProfileModal() {
    if (!settings.isReachable) throw new TypeError('Failed to fetch dynamically imported module')
    return ({ initialTab = 0 }) => <p>Settings, tab {initialTab}</p>
  },
}))

const PREFS = 'talvo-sidebar-prefs-v1'

function Application() {
  const [view, setView] = useState<MainView>('tools')
  const { pathname, search, state } = useLocation()
  return (
    <>
      <AppNav view={view} setView={setView} />
      <main>{view}</main>
      <output>{`${pathname}${search} ${JSON.stringify(state)}`}</output>
    </>
  )
}

async function open(auth = GUEST, state?: object) {
  await act(async () =>
    render(
      <AuthContext value={auth}>
        <LanguageProvider>
          <CookieConsentProvider>
            <MemoryRouter initialEntries={[{ pathname: '/app', search: '?from=mail', state }]}>
              <Application />
            </MemoryRouter>
          </CookieConsentProvider>
        </LanguageProvider>
      </AuthContext>,
    ),
  )
}

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))
const button = (name: string) => screen.getByRole('button', { name })
const isOpen = () => screen.queryByRole('button', { name: /sidebar/ }) !== null
const move = (to: Element) => fireEvent.pointerMove(to, { pointerType: 'mouse' })
const shown = () => screen.getByRole('main').textContent

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  localStorage.clear()
  localStorage.setItem('language', 'en')
  settings.isReachable = true
})
afterEach(() => void vi.useRealTimers())

describe('the sidebar', () => {
  test.each([
    { consent: ACCEPT_ALL_CONSENT, stored: '{"locked":false,"hasSeenIntro":true}' },
    { consent: REJECT_ALL_CONSENT, stored: null },
  ])('opens for a first visitor, and remembers $stored', async ({ consent, stored }) => {
    writeConsentRecord(consent, 'banner')
    await open()
    await pass(1799)
    expect([isOpen(), localStorage.getItem(PREFS)]).toEqual([true, null])
    await pass(1)
    expect([isOpen(), localStorage.getItem(PREFS)]).toEqual([false, stored])
  })

  test('opens when the pointer stays on it, not when it only passes, and closes with a delay', async () => {
    localStorage.setItem(PREFS, '{"hasSeenIntro":true}')
    await open()
    const [sidebar, page] = [screen.getByRole('complementary'), screen.getByRole('main')]
    const steps: [Element, number, boolean][] = [
      [sidebar, 79, false],
      [page, 500, false],
      [sidebar, 80, true],
      [page, 199, true],
      [sidebar, 500, true],
      [page, 200, false],
    ]
    for (const [place, ms, expected] of steps) {
      move(place)
      await pass(ms)
      expect(isOpen()).toBe(expected)
    }
  })

  test('stays open beside the page once it is locked, also where the stored choice is damaged', async () => {
    writeConsentRecord(ACCEPT_ALL_CONSENT, 'banner')
    localStorage.setItem(PREFS, '{"locked":')
    await open()
    const measured = vi.fn()
    window.addEventListener('resize', measured)
    fireEvent.click(button('Lock sidebar open'))
    await pass(5000)
    expect(isOpen()).toBe(true)
    expect(document.body.className).toBe('sidebar-locked')
    expect(localStorage.getItem(PREFS)).toBe('{"locked":true,"hasSeenIntro":true}')
    fireEvent.click(button('Unlock sidebar (auto-collapse)'))
    expect(document.body.className).toBe('')
    expect(measured).toHaveBeenCalledTimes(2)
  })
})

test('pressing "Tools" inside a calculator shows all of them', async () => {
  await open()
  const reset = vi.fn()
  const stop = onWindowEvent('tools-reset', reset)
  fireEvent.click(button('Portfolio'))
  fireEvent.click(button('Tools'))
  expect([shown(), reset.mock.calls.length]).toEqual(['tools', 0])
  fireEvent.click(button('Tools'))
  expect([shown(), reset.mock.calls.length]).toEqual(['tools', 1])
  stop()
})

test('either language button leads to the other language', async () => {
  await open()
  fireEvent.click(button('EN English'))
  expect(document.documentElement.lang).toBe('fr-CA')
  fireEvent.click(button('EN English'))
  expect(document.documentElement.lang).toBe('en-CA')
})

test.each([
  { who: 'a guest', auth: GUEST, isThere: false },
  { who: 'a person', auth: signedIn(), isThere: false },
  { who: 'an administrator', auth: signedIn('ada', { is_admin: true }), isThere: true },
])('$who finds the way to the operators’ view: $isThere', async ({ auth, isThere }) => {
  await open(auth)
  expect(screen.queryByRole('button', { name: 'Admin' }) !== null).toBe(isThere)
})

describe('the settings', () => {
  const tab = () => screen.queryByText(/^Settings/)?.textContent
  const ask = (detail?: unknown) => act(async () => sendWindowEvent('talvo-open-profile-modal', detail))

  test('open on the tab that is asked for, and not for a guest', async () => {
    await open(signedIn())
    await ask({ tab: 2 })
    expect(tab()).toBe('Settings, tab 2')
    await ask({ tab: 'security' })
    expect(tab()).toBe('Settings, tab 0')
  })

  test('stay closed for a guest', async () => {
    await open()
    await ask()
    expect(tab()).toBeUndefined()
  })

  test('open once for a page that asks for them', async () => {
    await open(signedIn(), { openAccountSettings: true })
    expect(tab()).toBe('Settings, tab 0')
    expect(screen.getByRole('status').textContent).toBe('/app?from=mail null')
  })

  test('that can’t be loaded show a message, and the rest still works', async () => {
    settings.isReachable = false
    await open(signedIn())
    await ask()
    expect(toastStore.get()).toHaveLength(1)
    fireEvent.click(button('Portfolio'))
    expect(shown()).toBe('portfolio')
    settings.isReachable = true
    await ask()
    expect(tab()).toBe('Settings, tab 0')
  })
})
