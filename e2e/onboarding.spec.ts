import { fakePhone } from '../client/src/services/hosts/fakePhone'
import { newPerson, pressPhoneBack } from './devices'
import { expect, test } from './test'

const NEW = { talvo_onboarding_done: '' }

test('a new person gets to a first holding, and isn’t asked again', async ({ browser, request }) => {
  test.setTimeout(120_000)
  const openDevice = await newPerson(browser, request, `nora-${Date.now()}@example.com`)
  const page = await openDevice(NEW)
  const otherTab = await page.context().newPage()
  await otherTab.goto('/app')
  const dialog = page.getByRole('dialog', { name: 'Welcome to Talvo' })
  const next = dialog.getByRole('button', { name: 'Next' })
  await page.bringToFront()
  await dialog.getByRole('button', { name: 'Get started' }).press('Enter')
  await dialog.getByRole('button', { name: /^Portfolio Tracker/ }).click()
  await next.click()
  await next.click()
  await dialog.getByRole('button', { name: 'Add example (XIU.TO)' }).press('Enter')
  await expect(dialog.getByText('Example added!')).toBeVisible()
  await expect(next).toBeFocused()
  await next.press('Enter')

  // Escape closes only the open list, not the dialog.
  await dialog.getByRole('combobox').click()
  await page.keyboard.press('Escape')
  await expect(page.getByRole('listbox')).toBeHidden()
  await next.click()
  await dialog.getByRole('button', { name: 'Open portfolio tracker' }).click()
  await expect(dialog).toBeHidden()
  await expect(page.getByRole('main')).toBeFocused()
  await expect(page.getByText('XIU.TO').first()).toBeVisible()

  await otherTab.evaluate(() => window.dispatchEvent(new Event('focus')))
  await expect(otherTab.getByRole('dialog')).toBeHidden()
  await page.reload()
  await expect(page.getByRole('button', { name: /^TFSA/ })).toBeVisible()
  await expect(dialog).toBeHidden()
})

test('anyone who came for a calculator sees it first, and the phone’s Back goes through the steps', async ({
  browser,
  request,
}) => {
  const openDevice = await newPerson(browser, request, `paul-${Date.now()}@example.com`)
  const page = await openDevice(NEW)
  await page.addInitScript(fakePhone, {})
  await page.goto('/app?tool=savings')
  await expect(page.locator('.tool-layout')).toBeVisible()
  const dialog = page.getByRole('dialog', { name: 'Welcome to Talvo' })
  await expect(dialog).toBeHidden()
  const back = () => pressPhoneBack(page)
  await back()
  await dialog.getByRole('button', { name: 'Get started' }).click()
  await expect(dialog.getByText('Step 2 of 6')).toBeVisible()
  await back()
  await expect(dialog.getByRole('button', { name: 'Get started' })).toBeFocused()
  await back()
  await expect(dialog).toBeHidden()
})
