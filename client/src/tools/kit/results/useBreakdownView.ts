import { useState } from 'react'
import { bilingual } from '../../../lib/bilingual'
import type { Language } from '../../../lib/language'

export const BREAKDOWN_PIE_MAX_SEGMENTS = 5

/** "alt" is the bar, "default" the pie. */
export type BreakdownView = 'alt' | 'default'

export const defaultBreakdownView = (segmentCount: number): BreakdownView =>
  segmentCount > BREAKDOWN_PIE_MAX_SEGMENTS ? 'alt' : 'default'

/**
 * The person's choice. Without one, the view that suited the first number of parts: the chart must not change its form
 * while somebody types.
 */
export function useBreakdownView(segmentCount: number, layoutKey = '') {
  const [choice, setChoice] = useState<BreakdownView | null>(null)
  const [automatic, setAutomatic] = useState<{ view: BreakdownView; layoutKey: string } | null>(null)
  const isCurrent = automatic?.layoutKey === layoutKey
  if (segmentCount > 0 ? !isCurrent : automatic !== null) {
    setAutomatic(segmentCount > 0 ? { view: defaultBreakdownView(segmentCount), layoutKey } : null)
  }
  return [
    choice ?? (segmentCount > 0 ? (automatic?.view ?? defaultBreakdownView(segmentCount)) : 'default'),
    setChoice,
  ] as const
}

const TEXTS = bilingual({
  bars: { en: 'Bars', fr: 'Barres' },
  pie: { en: 'Pie', fr: 'Circulaire' },
  columns: { en: 'Bars', fr: 'Colonnes' },
  columnsAndLine: { en: 'Bars and line', fr: 'Colonnes' },
  areas: { en: 'Areas', fr: 'Courbes' },
})

export const barsPieOptions = (language: Language) => [
  { key: 'alt' as const, label: TEXTS[language].bars },
  { key: 'default' as const, label: TEXTS[language].pie },
]

/** The options "bars" and "areas". Each calculator says under which names it keeps them. */
export const barsAreasOptions = <const B extends string, const A extends string>(
  language: Language,
  bars: B,
  areas: A,
  { barsWithLine = false } = {},
) => [
  { key: bars, label: TEXTS[language][barsWithLine ? 'columnsAndLine' : 'columns'] },
  { key: areas, label: TEXTS[language].areas },
]
