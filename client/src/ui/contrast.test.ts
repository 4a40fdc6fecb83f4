import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { THEME_KEYS } from '../data/themes'
import { contrastRatio } from '../lib/color'

const SURFACES = ['page-bg', 'panel-bg', 'raised-bg', 'inset-bg', 'hover-bg', 'pressed-bg', 'accent-soft']
const TEXTS = [
  'text-primary',
  'text-secondary',
  'text-muted',
  'accent-blue-text',
  'accent-pink-text',
  'accent-purple-text',
  'accent-rose-text',
  'status-success-text',
  'status-warning-text',
  'status-danger-text',
]

const css = readFileSync(join(import.meta.dirname, 'tokens.css'), 'utf8')

/** A text or border colour, the surface behind it, and the least contrast that WCAG AA asks for. */
const PAIRS: [name: string, surface: string, least: number][] = [
  ...TEXTS.flatMap((text) => SURFACES.map((surface): [string, string, number] => [text, surface, 4.5])),
  ['on-accent', 'accent-blue', 4.5],
  ['on-danger', 'color-danger', 4.5],
  ['on-warning', 'color-warning', 4.5],
  ['control-border', 'panel-bg', 3],
  ['accent-blue', 'page-bg', 3],
]

function colorsOf(theme: string): Record<string, string> {
  const colors: Record<string, string> = {}
  for (const [, selector = '', body = ''] of css.matchAll(/([^{}]*)\{([^{}]*)\}/g)) {
    if (!selector.includes(`'${theme}'`)) continue
    for (const [, name = '', color = ''] of body.matchAll(/--([\w-]+):\s*(#[0-9a-f]{6})\b/g))
      colors[name] = color
  }
  return colors
}

test.each(THEME_KEYS)('every text of the theme "%s" can be read on every surface', (theme) => {
  const colors = colorsOf(theme)
  const weak = PAIRS.filter(
    ([name, surface, least]) => contrastRatio(colors[name] ?? '', colors[surface] ?? '') < least,
  )
  expect(weak).toEqual([])
})
