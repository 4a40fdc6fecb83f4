import type { ThemeKey } from '../../data/themes'
import type { Language } from '../../lib/language'
import { chartPalette } from '../../ui/chart/theme'
import type { CostKey } from './figures'
import type { CarValues } from './form'
import { RESULT_TEXTS } from './resultTexts'

/** Each cost has one colour in the list and in the bar. */
const CAR_COST_PALETTE_SLOTS: Record<CostKey, number> = {
  payment: 4,
  fuel: 3,
  parking: 13,
  insurance: 7,
  maintenance: 11,
}

export const costColor = (key: CostKey, theme: ThemeKey) =>
  chartPalette(theme)[CAR_COST_PALETTE_SLOTS[key]] ?? 'currentColor'

export const costName = (key: CostKey, energyType: CarValues['energyType'], language: Language) =>
  RESULT_TEXTS[language][key === 'fuel' ? energyType : key]
