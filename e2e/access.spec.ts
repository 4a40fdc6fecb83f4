import { createRequire } from 'node:module'
import type { Page } from '@playwright/test'
import type axe from 'axe-core'
import { openPortfolio } from './portfolioFixture'
import { answerConsent, expect, openKit, test } from './test'

const AXE = createRequire(import.meta.url).resolve('axe-core/axe.min.js')

async function problemsOn(page: Page) {
  await page.addScriptTag({ path: AXE })
  return page.evaluate(async () => {
    const { violations } = await (window as unknown as { axe: typeof axe }).axe.run({
      // The health score's button has a name that says what it opens, not the figure that it shows.
      rules: { 'label-content-name-mismatch': { enabled: false } },
    })
    // A heading or column would be read with the whole text of the icon inside it, unless it has its own name.
    const wordy = ':is(h1, h2, h3, h4, th):not([aria-label]) button[aria-label]'
    return [
      ...violations
        .filter(({ impact }) => impact !== 'minor')
        .flatMap(({ id, nodes }) => nodes.map(({ target }) => `${id}: ${target.join(' ')}`)),
      ...[...document.querySelectorAll(wordy)].map(
        (icon) => `icon in a name: ${icon.parentElement?.textContent}`,
      ),
    ]
  })
}

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

const SCREENS: Record<string, (page: Page) => Promise<unknown>> = {
  async 'first page'(page) {
    await page.goto('/')
    await page.getByRole('heading', { level: 1 }).waitFor()
  },
  async hub(page) {
    await answerConsent(page)
    await page.goto('/app')
    await page.getByRole('button', { name: /^Compound Savings / }).waitFor()
  },
  async savings(page) {
    await answerConsent(page)
    await page.goto('/app?tool=savings')
    await page.getByRole('textbox', { name: 'Initial Amount' }).fill('1000')
    await page.getByText('Total Gains').waitFor()
  },
  async goal(page) {
    await answerConsent(page)
    await page.goto('/app?tool=goal')
    await page.getByRole('textbox', { name: 'Target Amount' }).fill('10000')
    await page.getByRole('spinbutton', { name: /Years/ }).fill('5')
    await page.getByRole('tab', { name: 'Bars' }).waitFor()
  },
  async inflation(page) {
    await answerConsent(page)
    await page.goto('/app?tool=inflation')
    await page.getByText('$260.63').first().waitFor()
  },
  async 'sign-up dialog'(page) {
    await answerConsent(page)
    await page.goto('/app')
    await button(page, 'Sign up free').click()
    await page.getByLabel('Password', { exact: true }).fill('Maple')
    await button(page, 'Create my account').click()
    await page.getByText('Enter your email address.').waitFor()
  },
  async portfolio(page) {
    await openPortfolio(page)
    await button(page, 'TFSA').click()
    await button(page, 'Edit position XIC').click()
    await button(page, 'Add a holding').click()
    await page.getByRole('combobox', { name: 'Ticker Symbol' }).waitFor()
  },
  async 'empty portfolio'(page) {
    await openPortfolio(page, [])
    await page.getByText('$48,685.00').waitFor()
  },
  async kit(page) {
    await openKit(page)
    await page.getByRole('button', { name: 'Info toast' }).click()
  },
}

for (const [name, open] of Object.entries(SCREENS)) {
  test(`everybody can use the ${name}, in every theme and on a narrow screen`, async ({ page }) => {
    // Slow, since eight whole screens are checked.
    test.slow()
    await page.emulateMedia({ reducedMotion: 'reduce' })
    await open(page)
    // Without transitions, which would still be changing colours during the check on a busy machine.
    await page.addStyleTag({ content: '*, ::before, ::after { transition: none !important; }' })
    for (const theme of ['light', 'dark', 'shadow', 'green']) {
      await page.evaluate((key) => {
        document.documentElement.dataset.theme = key
      }, theme)
      for (const width of [1280, 390]) {
        await page.setViewportSize({ width, height: 800 })
        // Parts that look different on a narrow screen are drawn in the next frame.
        await page.evaluate(() => new Promise(requestAnimationFrame))
        expect(await problemsOn(page), `${theme}, ${width} pixels`).toEqual([])
      }
    }
  })
}

test('anyone who works by keyboard in the portfolio never loses their place', async ({ page }) => {
  await openPortfolio(page)
  await button(page, 'TFSA').click()
  const steps: [from: string, keys: string[], to: string][] = [
    ['Edit position XIC', ['Enter', 'Escape'], 'Edit position XIC'],
    ['Edit position XIC', ['Enter', '5', 'Enter'], 'Edit position XIC'],
    ['Actions for TFSA', ['Enter', 'Tab'], 'TFSA'],
    ['Actions for TFSA', ['Enter', 'End', 'Enter', 'Enter'], 'Actions for TFSA'],
    ['Refresh All', ['Enter'], 'Refresh All'],
    ['Standard', ['Enter', 'Tab', 'ArrowDown', 'ArrowDown', 'Escape'], 'Analyst'],
    ['Remove position XIC', ['Enter'], 'Edit position Cash'],
    ['Actions for TFSA', ['Enter', 'End', 'Enter', 'Shift+Tab', 'Enter'], 'Actions for RRSP'],
  ]
  for (const [from, keys, to] of steps) {
    await button(page, from).focus()
    for (const key of keys) {
      await page.keyboard.press(key)
      // A menu takes the focus only after it has been positioned. The page itself measures the time, since a busy one is
      // late with both.
      await page.evaluate(() => new Promise((done) => setTimeout(() => requestAnimationFrame(done), 100)))
    }
    await expect(button(page, to), `${from}: ${keys.join(', ')}`).toBeFocused()
  }
})

test('on a public page, the header hides nothing that is reached by keyboard', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 780 })
  await answerConsent(page)
  await page.goto('/guides')
  const guides = page.locator('main a')
  await guides.last().focus()
  const hidden: string[] = []
  for (let left = await guides.count(); left > 1; left--) {
    await page.keyboard.press('Shift+Tab')
    const { name, top } = await page.evaluate(() => ({
      name: document.activeElement?.textContent ?? '',
      top: document.activeElement?.getBoundingClientRect().top ?? 0,
    }))
    if (top < 60) hidden.push(name)
  }
  expect(hidden).toEqual([])
  await expect(guides.first()).toBeFocused()
})

test('a section that is still loading keeps the place of anyone who has opened it by keyboard', async ({
  page,
}) => {
  await openPortfolio(page)
  for (const name of ['Allocation', 'Fee Analysis']) {
    await button(page, name).press('Enter')
    await expect(button(page, 'Collapse section').and(page.locator(':focus'))).toBeVisible()
    await page.keyboard.press('Enter')
    await expect(button(page, name)).toBeFocused()
  }
})

test('a calculator opened by keyboard leads back to its tile', async ({ page }) => {
  await answerConsent(page)
  await page.goto('/app')
  const tile = page.getByRole('button', { name: /^Inflation How/ })
  await tile.press('Enter')
  const back = button(page, 'Back — Inflation')
  await expect(back).toBeFocused()
  await back.press('Enter')
  await expect(tile).toBeFocused()
})

test('a menu at the lower edge of the window shows all that it holds', async ({ page }) => {
  await openPortfolio(page)
  const menu = button(page, 'Actions for TFSA')
  await menu.evaluate((element) => element.scrollIntoView({ block: 'end' }))
  await menu.press('Enter')
  for (const item of await page.getByRole('menuitem').all()) await expect(item).toBeInViewport({ ratio: 1 })
})
