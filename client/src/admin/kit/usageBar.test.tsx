// @vitest-environment jsdom
import { render } from '@testing-library/react'
import { expect, test } from 'vitest'
import { levelOfPct } from './levels'
import { UsageBar } from './UsageBar'

test.each([
  [69.9, 'ok'],
  [70, 'warning'],
  [84.9, 'warning'],
  [85, 'critical'],
  [undefined, 'ok'],
])('%s percent of a limit is %s', (pct, level) => {
  expect(levelOfPct(pct)).toBe(level)
})

test('a bar over its limit is full, and says by how much', () => {
  const { container } = render(
    <UsageBar label="Database" pct={130} level="critical" used={650} limit={500} unit="MB" />,
  )
  expect(container.textContent).toBe('Database650 / 500 MB 130%')
  expect(container.querySelector<HTMLElement>('.usage-bar__track > div')?.style.width).toBe('100%')
})
