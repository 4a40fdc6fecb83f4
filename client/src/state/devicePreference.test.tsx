// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { ThemeKey } from '../data/themes'
import { track } from '../services/analytics/track'
import { fakePhone } from '../services/hosts/fakePhone'
import { onWindowEvent, sendWindowEvent } from '../services/windowEvents'
import { ColorblindCuesProvider, useColorblindCues } from './colorCues/ColorblindCuesProvider'
import { FontProvider, useFont } from './font/FontProvider'
import { ThemeProvider, useTheme } from './theme/ThemeProvider'

vi.mock('../services/analytics/track', () => ({ track: vi.fn() }))

let stopListening = () => {}
const announced = vi.fn()

beforeEach(() => {
  localStorage.clear()
  vi.clearAllMocks()
  stopListening = onWindowEvent('talvo-prefs-changed', announced)
})
afterEach(() => {
  stopListening()
  vi.restoreAllMocks()
})

const Providers = ({ children }: { children: ReactNode }) => (
  <ThemeProvider>
    <FontProvider>
      <ColorblindCuesProvider>{children}</ColorblindCuesProvider>
    </FontProvider>
  </ThemeProvider>
)

/** Opens a page on a device that has these preferences stored. */
function open(remembered: Record<string, string> = {}) {
  for (const [key, text] of Object.entries(remembered)) localStorage.setItem(key, text)
  const { result } = renderHook(() => ({ ...useTheme(), ...useFont(), ...useColorblindCues() }), {
    wrapper: Providers,
  })
  const root = document.documentElement
  return {
    preferences: result,
    /** The preferences as the page shows them. */
    shown: () => [
      root.dataset.theme,
      root.style.getPropertyValue('--font-family').split(',')[0],
      result.current.colorblindCues,
    ],
    remembered: () => ['theme', 'font', 'colorblindCues'].map((key) => localStorage.getItem(key)),
  }
}

it.each([
  [{}, ['light', "'Inter'", true], ['light', 'inter', 'true']],
  [
    { theme: 'gold', font: 'atkinson', colorblindCues: 'false' },
    ['shadow', "'Atkinson Hyperlegible Next'", false],
    ['shadow', 'atkinson', 'false'],
  ],
  [
    { theme: 'blue', font: 'toString', colorblindCues: '0' },
    ['light', "'Inter'", true],
    ['light', 'inter', 'true'],
  ],
])('a device that remembers %o', (stored, shown, kept) => {
  const page = open(stored)
  expect(page.shown()).toEqual(shown)
  expect(page.remembered()).toEqual(kept)
  expect(announced).toHaveBeenCalledTimes(3)
})

it('a choice shows at once, is remembered, announced and counted', () => {
  const page = open()
  announced.mockClear()
  act(() => {
    page.preferences.current.setTheme('green')
    page.preferences.current.setFont('lexend')
    page.preferences.current.setColorblindCues(false)
  })
  expect(page.shown()).toEqual(['green', "'Lexend'", false])
  expect(page.remembered()).toEqual(['green', 'lexend', 'false'])
  expect(announced).toHaveBeenCalledTimes(3)

  act(() => page.preferences.current.setTheme('green'))
  expect(vi.mocked(track).mock.calls).toEqual([['theme_changed', { theme: 'green' }]])
})

it("takes the account's preferences when they can be used, without counting a choice", () => {
  const page = open()
  const restore = (theme: unknown, font: unknown, cues: unknown) =>
    act(() => {
      sendWindowEvent('talvo-restore-theme', theme)
      sendWindowEvent('talvo-restore-font', font)
      sendWindowEvent('talvo-restore-colorblind', cues)
    })
  restore('gold', 'opendyslexic', false)
  expect(page.remembered()).toEqual(['shadow', 'opendyslexic', 'false'])
  restore('constructor', 7, 'true')
  expect(page.remembered()).toEqual(['shadow', 'opendyslexic', 'false'])
  expect(track).not.toHaveBeenCalled()
})

it('a storage that refuses changes nothing for the visit', () => {
  vi.spyOn(Storage.prototype, 'getItem').mockImplementation(() => {
    throw new DOMException('Access denied', 'SecurityError')
  })
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('Full', 'QuotaExceededError')
  })
  const page = open()
  expect(page.shown()).toEqual(['light', "'Inter'", true])
  act(() => page.preferences.current.setTheme('dark'))
  expect(page.shown()[0]).toBe('dark')
})

it.each<[ThemeKey, string, string]>([
  ['light', 'LIGHT', '#f2ece2'],
  ['shadow', 'DARK', '#161618'],
])('in the phone app the status bar suits the theme %s', async (theme, style, color) => {
  const phone = fakePhone()
  open({ theme })
  await vi.waitFor(() =>
    expect(phone.calls).toEqual([
      { name: 'StatusBar.setStyle', options: { style } },
      { name: 'StatusBar.setBackgroundColor', options: { color } },
    ]),
  )
  phone.remove()
})
