import type { Page } from '@playwright/test'
import { expect, openKit, test } from './test'

test.beforeEach(({ page }) => openKit(page))

const orderOf = (page: Page, list: string) => page.getByTestId(list).locator('li').allInnerTexts()
const centreOf = async (page: Page, list: string, account: string, part: string) => {
  const box = await page.getByTestId(list).locator('li', { hasText: account }).locator(part).boundingBox()
  if (!box) throw new Error(`${account} is not there`)
  return { x: box.x + 20, y: box.y + box.height / 2 }
}

test('an account dragged by its handle takes its new place', async ({ page }) => {
  await page.getByTestId('handle-list').scrollIntoViewIfNeeded()
  const from = await centreOf(page, 'handle-list', 'TFSA', '[data-reorder-key]')
  const to = await centreOf(page, 'handle-list', 'FHSA', '[data-reorder-key]')
  await page.mouse.move(from.x, from.y)
  await page.mouse.down()
  await page.mouse.move(from.x, to.y + 10, { steps: 5 })
  await page.mouse.up()
  expect(await orderOf(page, 'handle-list')).toEqual(['RRSP', 'FHSA', 'TFSA', 'Margin'])
})

test('Escape brings everything back', async ({ page }) => {
  await page.getByTestId('surface-list').scrollIntoViewIfNeeded()
  const from = await centreOf(page, 'surface-list', 'Margin', 'div')
  await page.mouse.move(from.x, from.y)
  await page.mouse.down()
  await page.mouse.move(from.x, from.y - 120, { steps: 5 })
  await expect(page.locator('[data-lifted="true"]')).toHaveText('Margin')
  await page.keyboard.press('Escape')
  await page.mouse.up()
  await expect(page.locator('[data-lifted="true"]')).toHaveCount(0)
  expect(await orderOf(page, 'surface-list')).toEqual(['TFSA', 'RRSP', 'FHSA', 'Margin'])
})

test('a finger that holds still lifts an item, one that moves scrolls', async ({ page }) => {
  const surface = page.getByTestId('surface-list').locator('li', { hasText: 'TFSA' }).locator('div')
  await surface.scrollIntoViewIfNeeded()
  const { x, y } = await centreOf(page, 'surface-list', 'TFSA', 'div')
  const touch = (type: string, dy: number) =>
    surface.dispatchEvent(type, {
      pointerId: 7,
      pointerType: 'touch',
      button: 0,
      bubbles: true,
      clientX: x,
      clientY: y + dy,
    })
  await touch('pointerdown', 0)
  await touch('pointermove', 11)
  await page.waitForTimeout(600)
  await expect(page.locator('[data-lifted="true"]')).toHaveCount(0)
  await touch('pointerup', 11)
  await touch('pointerdown', 0)
  await expect(page.locator('[data-lifted="true"]')).toHaveText('TFSA')
  await touch('pointermove', 60)
  await touch('pointerup', 60)
  expect(await orderOf(page, 'surface-list')).toEqual(['RRSP', 'TFSA', 'FHSA', 'Margin'])
})

test('a swipe counts from 50 pixels on', async ({ page }) => {
  const card = page.getByText('Swipe this card.')
  await card.scrollIntoViewIfNeeded()
  const box = await card.boundingBox()
  if (!box) throw new Error('no card')
  const swipe = async (dx: number) => {
    await page.mouse.move(box.x + 100, box.y + 10)
    await page.mouse.down()
    await page.mouse.move(box.x + 100 + dx, box.y + 12, { steps: 6 })
    await page.mouse.up()
  }
  await swipe(-49)
  await expect(card).toContainText('nowhere')
  await swipe(-60)
  await expect(card).toContainText('left')
})
