import { expect, test } from 'vitest'
import { contrastTextColor, relativeLuminance, statusBarIconStyle } from './color'

test('how light a colour is', () => {
  expect(['#fff', ' fff ', '#000000'].map(relativeLuminance)).toEqual([1, 1, 0])
  expect(relativeLuminance('#f2ece2')).toBeCloseTo(0.84, 2)
  for (const text of ['#ggg', '#abcd', 'red', '']) {
    expect(() => relativeLuminance(text)).toThrow(`relativeLuminance: not a hex colour: ${text}`)
  }
})

test('what can be read on a colour', () => {
  expect(['#2563eb', ' #2563EB ', '#60a5fa', '#c9a840'].map((color) => contrastTextColor(color))).toEqual([
    '#fff',
    '#fff',
    '#0b1220',
    '#0b1220',
  ])
  expect(['#abc', 'red', '60a5fa'].map((color) => contrastTextColor(color, 'inherit'))).toEqual([
    'inherit',
    'inherit',
    'inherit',
  ])
  expect(['#f2ece2', '#1a1d2e', '#161618', '#151e18'].map(statusBarIconStyle)).toEqual([
    'dark-icons',
    'light-icons',
    'light-icons',
    'light-icons',
  ])
})
