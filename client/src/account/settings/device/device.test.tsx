// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { isAppLockEnabled, setAppLockEnabled } from '../../../services/device/appLock'
import { authenticateBiometric } from '../../../services/device/biometrics'
import { isReminderEnabled } from '../../../services/device/reminder'
import { fakePhone } from '../../../services/hosts/fakePhone'
import { isHapticsEnabled } from '../../../services/hosts/haptics'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { isWidgetMasked } from '../../../state/widget/widgetMask'
import { AppLockSetting } from './AppLockSetting'
import { MonthlyReminderSetting } from './MonthlyReminderSetting'
import { TouchFeedbackSetting } from './TouchFeedbackSetting'
import { WidgetMaskSetting } from './WidgetMaskSetting'

const QUESTION = 'BiometricAuthNative.internalAuthenticate'
const READY = {
  'BiometricAuthNative.checkBiometry': { deviceIsSecure: true },
  'LocalNotifications.checkPermissions': { display: 'prompt' },
}

let phone: ReturnType<typeof fakePhone>
beforeEach(() => {
  localStorage.clear()
  phone = fakePhone({ ...READY })
})
afterEach(() => phone.remove())

const Settings = () => (
  <LanguageProvider>
    <AppLockSetting />
    <WidgetMaskSetting />
    <MonthlyReminderSetting />
    <TouchFeedbackSetting />
  </LanguageProvider>
)
const switchOf = (name: string) => screen.findByRole<HTMLButtonElement>('switch', { name })
const isOn = async (name: string) => (await switchOf(name)).getAttribute('aria-checked') === 'true'
const press = async (name: string) => fireEvent.click(await switchOf(name))
const calls = (name: string) => phone.calls.filter((call) => call.name === name).length

test('the widget follows the lock until it has a setting of its own', async () => {
  render(<Settings />)
  expect([await isOn('Lock the app'), await isOn('Hide the amounts')]).toEqual([false, false])
  await press('Lock the app')
  await vi.waitFor(async () => expect(await isOn('Hide the amounts')).toBe(true))
  expect(await isOn('Lock the app')).toBe(true)
  await press('Hide the amounts')
  await press('Lock the app')
  await vi.waitFor(async () => expect(await isOn('Lock the app')).toBe(false))
  await press('Lock the app')
  await vi.waitFor(async () => expect(await isOn('Lock the app')).toBe(true))
  expect([await isOn('Hide the amounts'), isWidgetMasked(true)]).toEqual([false, false])
})

test.each([
  ['userCancel', ''],
  ['biometryLockout', 'That did not go through, so nothing changed.'],
])('nobody but the owner unlocks the app for good: %s', async (failure, words) => {
  setAppLockEnabled(true)
  phone.answers[QUESTION] = { failure }
  render(<Settings />)
  await press('Lock the app')
  await vi.waitFor(async () => expect((await switchOf('Lock the app')).disabled).toBe(false))
  expect(await isOn('Lock the app')).toBe(true)
  expect(screen.getAllByRole('alert')[0]?.textContent).toBe(words)
})

test('a phone without a screen lock says so, until it has one', async () => {
  phone.answers['BiometricAuthNative.checkBiometry'] = { deviceIsSecure: false }
  render(<Settings />)
  expect((await switchOf('Lock the app')).disabled).toBe(true)
  screen.getByText(/^Set a screen lock on your phone first/)
  phone.answers['BiometricAuthNative.checkBiometry'] = { deviceIsSecure: true }
  await vi.waitFor(async () => {
    act(() => phone.send('App.appStateChange', { isActive: true }))
    expect((await switchOf('Lock the app')).disabled).toBe(false)
  })
})

test('without a screen lock the app’s own lock can be switched off, and nothing asks for a finger', async () => {
  setAppLockEnabled(true)
  phone.answers['BiometricAuthNative.checkBiometry'] = { deviceIsSecure: false }
  phone.answers[QUESTION] = { failure: 'passcodeNotSet' }
  render(<Settings />)
  await press('Lock the app')
  await vi.waitFor(async () => expect(await isOn('Lock the app')).toBe(false))
  expect([isAppLockEnabled(), calls(QUESTION)]).toEqual([false, 0])
  expect((await switchOf('Lock the app')).disabled).toBe(true)
})

test('the reminder needs a permission to be switched on, and none to be switched off', async () => {
  phone.answers['LocalNotifications.requestPermissions'] = { display: 'denied' }
  render(<Settings />)
  await press('Monthly reminder')
  await screen.findByText('Permission denied, so nothing changed.')
  expect([await isOn('Monthly reminder'), isReminderEnabled()]).toEqual([false, false])

  phone.answers['LocalNotifications.requestPermissions'] = { display: 'granted' }
  phone.answers['LocalNotifications.checkPermissions'] = { display: 'granted' }
  await press('Monthly reminder')
  await vi.waitFor(async () => expect(await isOn('Monthly reminder')).toBe(true))
  await press('Monthly reminder')
  await press('Monthly reminder')
  expect([isReminderEnabled(), calls('LocalNotifications.requestPermissions')]).toEqual([true, 2])
})

test('once the phone blocks reminders for good, only its own settings can allow them', async () => {
  phone.answers['LocalNotifications.requestPermissions'] = new Error('refused')
  render(<Settings />)
  await switchOf('Monthly reminder')
  phone.answers['LocalNotifications.checkPermissions'] = { display: 'denied' }
  await press('Monthly reminder')
  await screen.findByText(/^Android is blocking notifications/)
  expect(screen.queryByText(/^Permission denied/)).toBeNull()
  expect((await switchOf('Monthly reminder')).disabled).toBe(true)
})

test('touch feedback goes with its switch', async () => {
  render(<Settings />)
  await press('Touch feedback')
  expect([await isOn('Touch feedback'), isHapticsEnabled()]).toEqual([false, false])
})

test('a browser has none of these settings, and an app without the plugins only what it can do', async () => {
  phone.remove()
  const { container, unmount } = render(<Settings />)
  await act(async () => {})
  expect(container.textContent).toBe('')
  unmount()
  phone = fakePhone({ BiometricAuthNative: null, LocalNotifications: null })
  render(<Settings />)
  await act(async () => {})
  expect(screen.getAllByRole('switch').map((one) => one.getAttribute('aria-label'))).toEqual([
    'Hide the amounts',
    'Touch feedback',
  ])
  // The lock may have been switched on by an earlier build, which had the plugin.
  expect(await authenticateBiometric({ title: '', subtitle: '', cancel: '' })).toBe('unavailable')
})
