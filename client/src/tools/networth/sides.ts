import type { ThemeKey } from '../../data/themes'
import type { Language } from '../../lib/language'
import { parseAmount } from '../../lib/parseAmount'
import { chartPalette } from '../../ui/chart/theme'
import type { FormValues } from '../kit/form/fields'
import { ASSET_LINES, DEBT_LINES, localizeDefaultRowName, type NET_WORTH_FORM } from './form'
import { TEXTS } from './texts'

/** What somebody owns, and what they owe: the same lines, totals and drawings with other words. */
export type SideKey = 'assets' | 'debts'

export const SIDES = {
  assets: { lines: ASSET_LINES, custom: 'customAssets', nameless: 'otherAsset', color: 'var(--accent-blue)' },
  debts: { lines: DEBT_LINES, custom: 'customDebts', nameless: 'otherDebt', color: 'var(--accent-pink)' },
} as const

/**
 * Each side begins with other colours: the two charts stand beside each other, and the same colour would seem to mean
 * the same thing.
 */
const FIRST_COLOR = { assets: 0, debts: 4 }
const EXTRA_COLORS = { assets: 2, debts: 0 }

function colorsOf(side: SideKey, theme: ThemeKey) {
  const palette = chartPalette(theme)
  const first = FIRST_COLOR[side]
  return [...palette.slice(first), ...palette.slice(0, first), ...palette.slice(0, EXTRA_COLORS[side])]
}

export interface NetWorthPart {
  id: string
  name: string
  value: number
  color: string
}

/** Every line of a side in its order, those without an amount too. */
export function partsOf(
  side: SideKey,
  values: FormValues<typeof NET_WORTH_FORM>,
  language: Language,
  theme: ThemeKey,
): NetWorthPart[] {
  const text = TEXTS[language]
  const { lines, custom, nameless } = SIDES[side]
  const colors = colorsOf(side, theme)
  return [
    ...lines.map((key) => ({ id: key as string, name: text[key], value: values[key] })),
    ...values[custom].map(({ id, name, value }) => ({
      id: `custom ${id}`,
      name: localizeDefaultRowName(name, language) || text[nameless],
      value,
    })),
  ].map((part, index) => ({
    ...part,
    value: parseAmount(part.value),
    color: colors[index % colors.length] ?? '',
  }))
}
