import { holding, portfolio } from '../client/test/holdings'
import { newPerson } from './devices'
import { fillPurchase } from './portfolioFixture'
import { expect, test } from './test'

test('somebody signs their phone out from the computer, then leaves for good and leaves nothing behind', async ({
  browser,
  request,
}) => {
  test.slow()
  const address = `leaving-${Date.now()}@example.com`
  const openDevice = await newPerson(browser, request, address)
  const portfolios = [portfolio('Mine', [holding('XIC.TO', 10, { accountName: 'Standard' })])]
  const figures = {
    theme: 'dark',
    finance_portfolios_v1: JSON.stringify({ portfolios, activeId: 'Mine' }),
  }
  const phone = await openDevice(figures)
  await expect(phone.getByRole('heading', { name: 'Your Portfolio' })).toBeVisible()
  const computer = await openDevice(figures)
  await computer.getByRole('button', { name: /^Cloud sync off/ }).click()
  await computer.getByRole('button', { name: 'Enable cloud sync' }).click()
  await expect(computer.getByRole('button', { name: /^Cloud sync active/ })).toBeVisible()
  const otherTab = await computer.context().newPage()
  await otherTab.goto('/app')
  await expect(otherTab.getByRole('button', { name: /^Cloud sync active/ })).toBeVisible()

  const settings = computer.getByRole('dialog')
  const button = (name: string) => settings.getByRole('button', { name, exact: true })
  await computer.evaluate(() =>
    window.dispatchEvent(new CustomEvent('talvo-open-profile-modal', { detail: { tab: 2 } })),
  )
  // The mark behind the chosen tab was measured while the dialog was still growing.
  await settings.evaluate((dialog) => Promise.all(dialog.getAnimations().map(({ finished }) => finished)))
  const [mark, tab] = await Promise.all(
    ['.tab-slide-ind', '[role=tab][aria-selected=true]'].map((part) => settings.locator(part).boundingBox()),
  )
  expect(mark?.x).toBeCloseTo(tab?.x ?? 0, 0)
  // On a small laptop, the code to scan and the field for the answer are in view together.
  await computer.setViewportSize({ width: 1366, height: 650 })
  await button('Enable').click()
  await expect(settings.getByLabel('6-digit code')).toBeFocused()
  for (const part of [settings.getByRole('img', { name: 'QR' }), button('Verify')])
    await expect(part).toBeInViewport({ ratio: 1 })
  await button('Cancel').click()
  await computer.setViewportSize({ width: 1280, height: 720 })
  await button('Revoke all other devices').click()
  await expect(computer.getByText(/^\d devices? signed out\./)).toBeVisible()
  await expect(button('Revoke all other devices')).toBeHidden()
  await phone.reload()
  await expect(phone.getByText('This device was signed out from another device.')).toBeVisible()

  const tablet = await openDevice(figures)
  await expect(tablet.getByRole('heading', { name: 'Your Portfolio' })).toBeVisible()

  await button('Delete my account').click()
  await settings.getByLabel('Type your email to confirm:').fill(`${address.toUpperCase()} `)
  // The other tab has a change that hasn't reached the account yet.
  await fillPurchase(otherTab, 'VFV.TO', '3')
  await otherTab.getByRole('button', { name: 'Add to Portfolio' }).click()
  await button('Delete my account').click()
  await expect(settings).toBeHidden()
  await expect(computer.getByText('Your account has been deleted.')).toBeVisible()
  await expect(otherTab.getByText('VFV.TO')).toBeHidden()
  await tablet.reload()
  await expect(tablet.getByText('This account was deleted.')).toBeVisible()
  const keptOnTablet = () => tablet.evaluate(() => Object.entries(localStorage).flat().join('\n'))
  await expect.poll(keptOnTablet).not.toMatch(/XIC|talvo_held|talvo_last_user_id|talvo_auth_session/)
  // Long enough for code that saves after a delay. What is saved when the page is left is triggered below.
  await computer.waitForTimeout(6000)
  await otherTab.close()
  const kept = await computer.evaluate(() => {
    window.dispatchEvent(new PageTransitionEvent('pagehide'))
    return Object.entries(localStorage).flat().join('\n')
  })
  expect(kept).toContain('dark')
  for (const trace of ['XIC', 'VFV', 'leaving-', 'talvo_held', 'talvo_last_user_id', 'talvo_auth_session']) {
    expect(kept).not.toContain(trace)
  }
})
