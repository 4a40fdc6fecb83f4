import type { Page } from '@playwright/test'
import { fakePhone } from '../client/src/services/hosts/fakePhone'
import { holding, portfolio } from '../client/test/holdings'
import { newPerson, PASSWORD } from './devices'
import { expect, test } from './test'

type Phone = ReturnType<typeof fakePhone>

const QUESTION = 'BiometricAuthNative.internalAuthenticate'

/** Sets what the phone answers when the app asks for a fingerprint. */
const willAnswer = (page: Page, answer: object) =>
  page.evaluate(
    ([name, value]) => {
      const { fakePhone: phone } = window as unknown as { fakePhone: Phone }
      phone.answers[name] = value
    },
    [QUESTION, answer] as const,
  )

const leaveForTwoMinutes = (page: Page) =>
  page.evaluate(() => {
    const { fakePhone: phone } = window as unknown as { fakePhone: Phone }
    phone.send('App.appStateChange', { isActive: false })
    const later = Date.now() + 120_000
    Date.now = () => later
    phone.send('App.appStateChange', { isActive: true })
  })

test('a locked phone app shows and does nothing before it knows who holds it', async ({
  browser,
  request,
}) => {
  test.slow()
  const address = `locked-${Date.now()}@example.com`
  const openDevice = await newPerson(browser, request, address)
  const portfolios = [portfolio('Mine', [holding('XIC.TO', 10, { accountName: 'Standard' })])]
  const page = await openDevice({
    talvo_app_lock_enabled: 'true',
    talvo_onboarding_done: '1',
    finance_portfolios_v1: JSON.stringify({ portfolios, activeId: 'Mine' }),
  })
  const lock = page.getByRole('dialog', { name: 'App locked' })
  const heading = page.getByRole('heading', { name: 'Your Portfolio' })
  await expect(heading).toBeVisible()

  await page.addInitScript(fakePhone, { [QUESTION]: { failure: 'userCancel' } })
  // Records in each frame, from the first one on, whether anything but the lock is visible.
  await page.addInitScript(() => {
    const seen = new Set<string>()
    Object.assign(window, { seen })
    const look = () => {
      const [top] = document.elementsFromPoint(innerWidth / 2, innerHeight / 2)
      if (top && !top.matches('html, body, .app-lock, .app-lock *')) seen.add(top.outerHTML.slice(0, 200))
      requestAnimationFrame(look)
    }
    look()
  })
  await page.reload()
  await expect(lock.getByRole('status')).toHaveText('Locked')
  // The portfolio has been loaded by now, behind the lock.
  await expect(page.locator('h2', { hasText: 'Your Portfolio' })).toBeAttached()
  await page.waitForTimeout(2500)
  expect(await page.evaluate(() => [...(window as unknown as { seen: Set<string> }).seen])).toEqual([])

  await willAnswer(page, {})
  await lock.getByRole('button', { name: 'Unlock' }).click()
  await expect(heading).toBeVisible()

  // What was open behind the lock doesn't react to keys, and gets the focus back afterwards.
  await page.getByRole('button', { name: /^Cloud sync off/ }).click()
  const button = page.getByRole('button', { name: 'Enable cloud sync' })
  await button.focus()
  await willAnswer(page, { failure: 'userCancel' })
  await leaveForTwoMinutes(page)
  await expect(lock.getByRole('button', { name: 'Unlock' })).toBeEnabled()
  await expect(button).toBeHidden()
  await page.keyboard.press('Escape')
  for (const name of ['Unlock', 'Sign out', 'Unlock']) {
    await page.keyboard.press('Tab')
    await expect(lock.getByRole('button', { name })).toBeFocused()
  }
  await willAnswer(page, {})
  await page.keyboard.press('Enter')
  await expect(lock).toBeHidden()
  await expect(button).toBeFocused()

  // Anyone who can't unlock the app can sign out, sign in with their password, and finds everything again.
  await willAnswer(page, { failure: 'biometryLockout' })
  await leaveForTwoMinutes(page)
  await lock.getByRole('button', { name: 'Sign out' }).click()
  await expect(lock).toBeHidden()
  await expect(heading).toBeHidden()
  await page.getByRole('button', { name: 'Login' }).click()
  const dialog = page.getByRole('dialog')
  await dialog.getByLabel('Email or username').fill(address)
  await dialog.getByLabel('Password', { exact: true }).fill(PASSWORD)
  await dialog.getByRole('button', { name: 'Sign in', exact: true }).click()
  await expect(dialog).toBeHidden()
  await page.getByRole('button', { name: 'Portfolio', exact: true }).click()
  await expect(page.getByRole('tab', { name: 'Mine' })).toBeVisible()
})
