import type { Locator } from '@playwright/test'
import { cash, portfolio } from '../client/test/holdings'
import { newPerson } from './devices'
import { openPortfolio } from './portfolioFixture'
import { answerConsent, expect, test } from './test'

const LOCKED = { 'talvo-sidebar-prefs-v1': '{"locked":true,"hasSeenIntro":true}' }

test('the way around stands beside the page at every width, never over it', async ({ page }) => {
  await answerConsent(page, { preferences: true })
  await page.addInitScript((entries) => Object.assign(localStorage, entries), LOCKED)
  await page.goto('/app')
  const heading = page.getByRole('heading', { name: 'Tools' })
  const sidebar = page.getByRole('complementary', { name: 'Sidebar navigation' })
  for (const width of [320, 768, 769, 1920]) {
    await page.setViewportSize({ width, height: 600 })
    await expect(sidebar).toBeVisible({ visible: width > 768 })
    for (const name of ['Portfolio', 'Tools', width > 768 ? 'Back to site' : 'Menu'])
      await expect(page.getByRole('button', { name, exact: true })).toBeInViewport({ ratio: 1 })
    const pageLeft = () => heading.evaluate((element) => element.getBoundingClientRect().left)
    await expect.poll(pageLeft).toBeGreaterThan(width > 768 ? 220 : 0)
    expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(width)
  }
})

test('nothing at the bottom edge covers the open sidebar, nor the menu of a phone', async ({ page }) => {
  await page.setViewportSize({ width: 769, height: 700 })
  await page.goto('/app')
  await expect(page.getByRole('region', { name: 'Data preferences' })).toBeVisible()
  await page.getByRole('button', { name: 'Tools', exact: true }).hover()
  const rightEnd = { x: 190, y: 20 }
  await page.getByRole('button', { name: 'Back to site' }).click({ trial: true, position: rightEnd })

  await openPortfolio(page)
  await page.getByRole('button', { name: 'RRSP', exact: true }).click()
  await page.getByRole('button', { name: 'Remove position AAPL' }).click()
  await page.setViewportSize({ width: 390, height: 844 })
  await page.getByRole('button', { name: 'Menu' }).click()
  await expect(page.getByRole('button', { name: 'Undo', includeHidden: true })).toBeVisible()
  await page.getByRole('button', { name: 'English' }).click({ trial: true })
})

test('by keyboard the sidebar opens, and what it opened gives the focus back', async ({ page }) => {
  await answerConsent(page)
  await page.goto('/app')
  const badge = page.getByRole('button', { name: 'About the BETA program' })
  await expect(badge).toBeHidden()
  await page.getByRole('button', { name: 'Portfolio', exact: true }).focus()
  await page.keyboard.press('Shift+Tab')
  await page.keyboard.press('Shift+Tab')
  await expect(badge).toBeFocused()
  await page.keyboard.press('Enter')
  await expect(page.getByRole('dialog')).toHaveAccessibleName('BETA Talvo is moving fast')
  await page.keyboard.press('Escape')
  await expect(badge).toBeFocused()
  await page.getByRole('button', { name: 'Sign up free' }).hover()
  await expect(badge).toBeHidden()
})

test('on a phone the menu leads into an account, and out of it not without a question', async ({
  page,
  browser,
  request,
}) => {
  const phone = { width: 390, height: 844 }
  await answerConsent(page)
  await page.setViewportSize(phone)
  await page.goto('/app')
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('button', { name: 'Login' }).click()
  await expect(page.getByLabel('Email or username')).toBeFocused()

  const open = await newPerson(browser, request, `mia-${Date.now()}@example.com`)
  const portfolios = [portfolio('Cottage', [cash(500)])]
  const own = await open({
    finance_portfolios_v1: JSON.stringify({ version: 1, activeId: 'Cottage', portfolios }),
  })
  await own.setViewportSize(phone)
  const menu = own.getByRole('button', { name: 'Menu' })
  await menu.click()
  await own.getByRole('dialog', { name: 'Menu' }).getByRole('button', { name: 'Settings' }).click()
  await expect(own.getByRole('dialog').getByRole('tab').first()).toBeVisible()
  await own.keyboard.press('Escape')
  await expect(own.getByRole('dialog')).toBeHidden()
  await menu.click()
  await own.getByRole('button', { name: 'Sign out' }).click()
  await expect(own.getByRole('dialog')).toContainText('“Cottage”')
  await own.keyboard.press('Escape')
  await expect(menu).toBeFocused()
  await own.context().close()
})

test('each view begins at its top, also the one after a sign-out', async ({ browser, request }) => {
  const open = await newPerson(browser, request, `top-${Date.now()}@example.com`)
  const portfolios = [portfolio('Cottage', [cash(500)])]
  const page = await open({ finance_portfolios_v1: JSON.stringify({ activeId: 'Cottage', portfolios }) })
  await page.setViewportSize({ width: 390, height: 600 })
  const titleOf = (name: string) => page.getByRole('heading', { level: 1, name })
  const scrollDown = async (title: Locator) => {
    await expect(title).toBeInViewport()
    await page.mouse.move(200, 300)
    await page.mouse.wheel(0, 400)
    await expect(title).not.toBeInViewport()
    // The browser glides on for a moment. A view that opened meanwhile would be scrolled, too.
    let y: number | undefined
    await expect
      .poll(async () => {
        const before = y
        y = (await title.boundingBox())?.y
        return y === before
      })
      .toBe(true)
  }
  await page.getByRole('button', { name: 'Tools', exact: true }).click()
  await scrollDown(titleOf('Tools'))
  await page.getByRole('button', { name: 'Portfolio', exact: true }).click()
  await scrollDown(titleOf('Portfolio Analyzer'))
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('button', { name: 'Sign out' }).click()
  await page.getByRole('button', { name: 'Sign out and delete' }).click()
  await expect(page.getByRole('button', { name: 'Sign up free' })).toBeAttached()
  await expect(titleOf('Tools')).toBeInViewport()
  await page.context().close()
})
