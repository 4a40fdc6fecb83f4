import { expect, openKit, test } from './test'

test.beforeEach(({ page }) => openKit(page))

test('a chart says its values beside the pointer, and on a phone under the plot', async ({ page }) => {
  const growth = page.locator('[data-chart-frame]').first()
  const plot = growth.locator('[data-chart-plot]')
  await growth.scrollIntoViewIfNeeded()
  await plot.hover()
  const card = growth.locator('[data-chart-tooltip]')
  await expect(card).toContainText('Middle')
  await page.getByRole('button', { name: 'As on a phone' }).click()
  await plot.hover()
  await expect(growth.locator('[data-chart-readout-amount]').first()).toContainText('$')
  await expect(card).toBeHidden()

  const middle = growth.getByRole('button', { name: 'Middle' })
  await middle.click()
  await expect(middle).toHaveAttribute('aria-pressed', 'false')
  await expect(growth.locator('path.recharts-line-curve')).toHaveCount(2)
})

test('a ring names the slice under the pointer in its middle', async ({ page }) => {
  const ring = page.getByRole('img', { name: 'Shares, large' })
  await ring
    .locator('.recharts-sector')
    .nth(2)
    .hover({ position: { x: 15, y: 108 } })
  await expect(ring.locator('.ring-readout')).toContainText('United States equity funds')
  await expect(ring.locator('.ring-readout')).toContainText('$1,234,567.89')
  await expect(ring.locator('[data-chart-tooltip]')).toBeHidden()
})

test('only the keyboard frames a chart, and then it speaks', async ({ page }) => {
  const chart = page.getByRole('application', { name: 'Growth at three rates' })
  await chart.click()
  await expect(page.locator('[data-chart-frame] :focus')).toHaveCSS('outline-style', 'none')
  await page.mouse.move(0, 0)
  await page.keyboard.press('Tab')
  await page.keyboard.press('Shift+Tab')
  await expect(chart).toBeFocused()
  await expect(chart).not.toHaveCSS('box-shadow', 'none')
  await page.keyboard.press('ArrowRight')
  await expect(page.locator('[data-chart-tooltip]')).toContainText('Middle')
  await expect(page.getByRole('status').filter({ hasText: /Low \$.+, Middle \$.+, High \$/ })).toBeAttached()

  const table = page.getByRole('table', { name: 'Growth at three rates' })
  await expect(table.getByRole('row').first()).toHaveText('YearLowMiddleHigh')
  await expect(table.getByRole('row').nth(1)).toHaveText('Y0$10,000$10,000$10,000')
})

test('500 points follow a moving pointer without a stutter', async ({ page }) => {
  const plot = page.locator('[data-chart-plot]').first()
  await plot.scrollIntoViewIfNeeded()
  const box = await plot.boundingBox()
  if (!box) throw new Error('The chart is not drawn')
  // The page's own processor time: how long a frame takes depends on what else the machine does.
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' })
  const workMs = async () => {
    const { metrics } = await devtools.send('Performance.getMetrics')
    return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN)
  }
  const moves: number[] = []
  for (let step = 0; step < 60; step++) {
    const before = await workMs()
    await page.mouse.move(box.x + 80 + step * 8, box.y + 100)
    await page.evaluate(() => new Promise(requestAnimationFrame))
    moves.push((await workMs()) - before)
  }
  expect(moves.filter((ms) => !(ms < 50)).length, moves.map(Math.round).join(' ')).toBeLessThanOrEqual(3)
})
