import { expect, test, vi } from 'vitest'
import { placeSheet } from './placeSheet'

test.each([
  ['below its anchor', { top: 100, bottom: 140 }, 146],
  ['above an anchor near the bottom', { top: 600, bottom: 640 }, 194],
  ['as low as possible where neither fits', { top: 380, bottom: 420 }, 360],
  ['inside the window when a keyboard has covered the anchor', { top: 900, bottom: 940 }, 360],
  ['inside the window when the anchor has left it at the top', { top: -90, bottom: -50 }, 8],
])('a sheet opens %s', (_, anchor, top) => {
  vi.stubGlobal('window', { innerWidth: 800, innerHeight: 768 })
  expect(placeSheet({ left: 500, right: 700, ...anchor }, { width: 400, height: 400 })).toEqual({
    top,
    left: 300,
  })
})
