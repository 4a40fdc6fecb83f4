import type { ThemeKey } from '../../data/themes'
import type { TextKey } from '../../texts/dictionary/translations'
import { chartPalette } from '../../ui/chart/theme'
import type { CostKey } from './figures'
import type { CarValues } from './form'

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

export const ENERGY_NAMES = {
  gas: 'car.energyGas',
  electric: 'car.energyElectric',
} as const satisfies Record<CarValues['energyType'], TextKey<'car'>>
