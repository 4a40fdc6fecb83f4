// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { MemoryRouter, useLocation } from 'react-router'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { signedIn } from '../../../test/signedIn'
import { leavePage } from '../../services/hosts/leavePage'
import { onWindowEvent, sendWindowEvent } from '../../services/windowEvents'
import { AuthContext, type AuthContextValue, GUEST } from '../../state/auth/authContext'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { peekPendingTool, setPendingTool } from '../../state/pendingTool/pendingTool'
import { ThemeProvider } from '../../state/theme/ThemeProvider'
import { PublicHeader } from './PublicHeader'

vi.mock('../../services/hosts/leavePage')

beforeEach(() => {
  sessionStorage.clear()
  vi.mocked(leavePage).mockClear()
  vi.useFakeTimers()
})
afterEach(() => vi.useRealTimers())

const Place = () => <output>{JSON.stringify(useLocation())}</output>

function page(person: AuthContextValue, path: string) {
  return (
    <ThemeProvider>
      <LanguageProvider>
        <AuthContext value={person}>
          <MemoryRouter initialEntries={[path]}>
            <PublicHeader />
            <Place />
          </MemoryRouter>
        </AuthContext>
      </LanguageProvider>
    </ThemeProvider>
  )
}

/** The header's menus are loaded a moment after the page. */
const show = async (person: AuthContextValue, path: string) => {
  await act(async () => void render(page(person, path)))
  await vi.waitFor(() => screen.getByRole('button', { name: 'Product' }))
}

const trigger = (name: string) => screen.getByRole('button', { name })
const openPanels = () => screen.queryAllByRole('group').filter(({ id }) => id.startsWith('ph-'))
const openIds = () => openPanels().map(({ id }) => id)
const point = (type: 'pointerEnter' | 'pointerLeave', name: string, pointerType = 'mouse') =>
  fireEvent[type](trigger(name).parentElement as HTMLElement, { pointerType })

test('the mouse opens one menu at a time, and a way past the corner doesn’t close it', async () => {
  await show(GUEST, '/about')
  point('pointerEnter', 'Product')
  point('pointerLeave', 'Product')
  point('pointerEnter', 'Resources')
  expect(openIds()).toEqual(['ph-resources-panel'])

  point('pointerLeave', 'Resources')
  act(() => void vi.advanceTimersByTime(149))
  point('pointerEnter', 'Resources')
  act(() => void vi.advanceTimersByTime(1000))
  expect(openIds()).toEqual(['ph-resources-panel'])
  point('pointerLeave', 'Resources')
  act(() => void vi.advanceTimersByTime(150))
  expect(openIds()).toEqual([])
})

test('a tap opens a menu although the browser plays a mouse, and Escape gives the focus back', async () => {
  await show(GUEST, '/about')
  point('pointerEnter', 'Company', 'touch')
  fireEvent.mouseEnter(trigger('Company'))
  fireEvent.click(trigger('Company'))
  expect(openIds()).toEqual(['ph-company-panel'])
  fireEvent.keyDown(document.body, { key: 'Escape' })
  expect(openIds()).toEqual([])
  expect(document.activeElement).toBe(trigger('Company'))
})

test.each([
  ['/guides/rrsp-vs-tfsa-vs-fhsa', ['Resources']],
  ['/about/automated-decisions', ['Company']],
  ['/aboutness', []],
  ['/', []],
])('on %s the way there is marked', async (path, marked) => {
  await show(GUEST, path)
  const names = screen.getAllByRole('button').filter((button) => button.ariaCurrent === 'page')
  expect(names.map(({ textContent }) => textContent)).toEqual(marked)
})

test('a section of the first page is asked for from elsewhere', async () => {
  await show(GUEST, '/about')
  fireEvent.click(trigger('Product'))
  fireEvent.click(screen.getByRole('link', { name: 'Download' }))
  expect(JSON.parse(screen.getByRole('status').textContent ?? '')).toMatchObject({
    pathname: '/',
    state: { scrollTo: 'download' },
  })
  expect(openIds()).toEqual([])
})

const OFFER = { mode: 'signup', reason: 'Sign up free to open Financial Health.' }

test.each<[string, AuthContextValue, string, object[], string[]]>([
  ['a guest is offered an account', GUEST, '/', [OFFER], []],
  ['a guest on another page is left alone', GUEST, '/about', [], []],
  ['nobody is asked while the session loads', { ...GUEST, isLoading: true }, '/', [], []],
  ['who has an account goes on', signedIn(), '/', [], ['/app?tool=health']],
])('a calculator that waits: %s', async (_, person, path, offers, addresses) => {
  const asked: object[] = []
  const stop = onWindowEvent('talvo-open-auth', (request) => asked.push(request))
  setPendingTool('health')
  await show(person, path)
  await vi.waitFor(() => expect(asked.length).toBe(offers.length))
  stop()
  expect(asked).toEqual(offers)
  expect(vi.mocked(leavePage).mock.calls.flat()).toEqual(addresses)
})

test('it is forgotten when the sign-up is closed, and kept for a sign-in', async () => {
  setPendingTool('health')
  const { rerender } = render(page(GUEST, '/'))
  sendWindowEvent('talvo-auth-closed', { mode: 'login' })
  expect(peekPendingTool()).toBe('health')
  await act(async () => rerender(page(signedIn(), '/')))
  expect(leavePage).toHaveBeenCalledWith('/app?tool=health')

  setPendingTool('health')
  await act(async () => rerender(page(GUEST, '/')))
  sendWindowEvent('talvo-auth-closed', { mode: 'signup' })
  expect(peekPendingTool()).toBeNull()
})
