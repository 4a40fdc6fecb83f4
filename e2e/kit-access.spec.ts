import { createRequire } from 'node:module'
import type axe from 'axe-core'
import { expect, openKit, test } from './test'

const AXE = createRequire(import.meta.url).resolve('axe-core/axe.min.js')

for (const theme of ['light', 'dark', 'shadow', 'green']) {
  test(`everything of the kit can be used by everybody in the theme ${theme}`, async ({ page }) => {
    await page.emulateMedia({ reducedMotion: 'reduce' })
    await page.addInitScript((key) => localStorage.setItem('theme', key), theme)
    await openKit(page)
    await page.getByRole('button', { name: 'Info toast' }).click()
    await page.addScriptTag({ path: AXE })
    const problems = await page.evaluate(async () => {
      const { violations } = await (window as unknown as { axe: typeof axe }).axe.run()
      return violations
        .filter(({ impact }) => impact === 'serious' || impact === 'critical')
        .flatMap(({ id, nodes }) => nodes.map(({ target }) => `${id}: ${target.join(' ')}`))
    })
    expect(problems).toEqual([])
  })
}
