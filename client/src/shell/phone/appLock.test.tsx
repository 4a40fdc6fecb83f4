// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { signedIn } from '../../../test/signedIn'
import { isAppLockPromptActive, setAppLockEnabled } from '../../services/device/appLock'
import { authenticateBiometric } from '../../services/device/biometrics'
import { fakePhone } from '../../services/hosts/fakePhone'
import { phoneBridge } from '../../services/hosts/phoneBridge'
import { sendWindowEvent } from '../../services/windowEvents'
import { AuthContext, type AuthContextValue, GUEST } from '../../state/auth/authContext'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { AppLockScreen } from './AppLockScreen'

const QUESTION = 'BiometricAuthNative.internalAuthenticate'
const ANYTHING = { title: '', subtitle: '', cancel: '' }
const phone = fakePhone()

// The first call loads the code of the native side, which wouldn't work with stopped clocks.
beforeAll(() => Promise.all([phoneBridge.authenticate(ANYTHING), phoneBridge.minimize()]))
let today = Date.parse('2026-06-03T15:00:00Z')
beforeEach(() => {
  vi.useFakeTimers({ now: (today += 86_400_000) })
  localStorage.clear()
  phone.calls.length = 0
  phone.answers[QUESTION] = {}
})
afterEach(() => void vi.useRealTimers())

const pass = (ms = 0) => act(() => vi.advanceTimersByTimeAsync(ms))
const asked = () => phone.calls.filter(({ name }) => name === QUESTION).length
const layer = () => screen.queryByRole('dialog', { name: 'App locked' })
const message = () => screen.getByRole('status').textContent

async function move(...moves: ('away' | 'back')[]) {
  for (const direction of moves) {
    phone.send('App.appStateChange', { isActive: direction === 'back' })
    await pass()
  }
}

const tree = (who: AuthContextValue) => (
  <LanguageProvider>
    <AuthContext value={who}>
      <AppLockScreen />
    </AuthContext>
  </LanguageProvider>
)

async function start(who: AuthContextValue = signedIn()) {
  const { rerender } = render(tree(who))
  await pass()
  return async (next: AuthContextValue) => {
    rerender(tree(next))
    await pass()
  }
}

/** Opens the app with the lock switched on only after the start, so that the phone hasn't asked yet. */
async function startOpen() {
  const show = await start()
  setAppLockEnabled(true)
  act(() => sendWindowEvent('talvo:app-lock-pref'))
  expect(layer()).toBeNull()
  return show
}

test('a locked app asks at its start as soon as it knows who is here, and a guest never', async () => {
  setAppLockEnabled(true)
  phone.answers[QUESTION] = { failure: 'userCancel' }
  const show = await start({ ...GUEST, isLoading: true })
  expect([layer(), asked()]).toEqual([null, 0])
  await show(signedIn())
  expect(message()).toBe('Locked')
  expect([asked(), isAppLockPromptActive()]).toEqual([1, true])
  expect(phone.calls.find(({ name }) => name === QUESTION)?.options).toMatchObject({
    androidTitle: 'Unlock Talvo',
    cancelTitle: 'Cancel',
    allowDeviceCredential: true,
  })
  await show(GUEST)
  expect([layer(), isAppLockPromptActive()]).toEqual([null, false])
  // The person has just entered their password.
  await show(signedIn())
  expect([layer(), asked()]).toEqual([null, 1])
})

test.each([
  ['119 seconds', 119_000, 0],
  ['two minutes', 120_000, 1],
  ['a while in which the clock was put back', -3_600_000, 1],
])('after %s in the background the phone asks or not', async (_situation, awayMs, questions) => {
  await startOpen()
  phone.answers[QUESTION] = { failure: 'userCancel' }
  await move('away')
  expect(layer()?.textContent).toBe('')
  vi.setSystemTime(Date.now() + awayMs)
  await move('back')
  expect([asked(), layer() !== null]).toEqual([questions, questions > 0])
  // After another absence, the phone doesn't ask a second time.
  if (questions) await move('away', 'back')
  expect(asked()).toBe(questions)
})

test.each([
  ['userCancel', 'Locked'],
  ['biometryLockout', /^Too many tries/],
  ['passcodeNotSet', /^Nothing on this device/],
  ['authenticationFailed', /^That did not go through/],
  ['', /^That did not go through/],
])('the lock stays after the answer "%s" and can be tried again', async (failure, words) => {
  setAppLockEnabled(true)
  phone.answers[QUESTION] = failure ? { failure } : new Error('no code')
  await start()
  expect(message()).toMatch(words)
  phone.send('App.backButton')
  await pass()
  expect(phone.calls.at(-1)?.name).toBe('App.minimizeApp')

  phone.answers[QUESTION] = {}
  fireEvent.click(screen.getByRole('button', { name: 'Unlock' }))
  await pass()
  expect(layer()).toBeNull()
})

test('the phone’s own prompt neither hides nor locks the app', async () => {
  await startOpen()
  let answer = (_: object) => {}
  phone.answers[QUESTION] = new Promise((resolve) => {
    answer = resolve
  })
  const outcome = authenticateBiometric(ANYTHING)
  await pass()
  await move('away')
  expect(layer()).toBeNull()
  answer({})
  expect(await outcome).toBe('ok')
  await move('back', 'away')
  expect(layer()).toBeNull()
  await pass(1500)
  await move('back', 'away')
  expect(layer()).not.toBeNull()
})

test('a person who leaves the app while the prompt is open finds it locked', async () => {
  await startOpen()
  let answer = (_: object) => {}
  phone.answers[QUESTION] = new Promise((resolve) => {
    answer = resolve
  })
  const outcome = authenticateBiometric(ANYTHING)
  await move('away')
  vi.setSystemTime(Date.now() + 600_000)
  // The system closes its prompt only now.
  answer({ failure: 'systemCancel' })
  expect(await outcome).toBe('cancelled')
  await move('back')
  expect(message()).toBe('Locked')
})
