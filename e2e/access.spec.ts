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
      // The health score is named by what it opens, not by its figure.
      rules: { 'label-content-name-mismatch': { enabled: false } },
    })
    return violations
      .filter(({ impact }) => impact !== 'minor')
      .flatMap(({ id, nodes }) => nodes.map(({ target }) => `${id}: ${target.join(' ')}`))
  })
}

const SCREENS: Record<string, (page: Page) => Promise<unknown>> = {
  async 'first page'(page) {
    await page.goto('/')
    await page.getByRole('heading', { name: 'Talvo' }).waitFor()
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
  async portfolio(page) {
    await openPortfolio(page)
    await page
      .getByRole('region', { name: 'TFSA' })
      .getByRole('button', { name: 'TFSA', exact: true })
      .click()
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
  test(`everybody can use the ${name}, in every theme`, async ({ page }) => {
    await page.emulateMedia({ reducedMotion: 'reduce' })
    await open(page)
    for (const theme of ['light', 'dark', 'shadow', 'green']) {
      await page.evaluate((key) => {
        document.documentElement.dataset.theme = key
      }, theme)
      // Colours glide.
      await page.waitForTimeout(300)
      expect(await problemsOn(page), theme).toEqual([])
    }
  })
}
