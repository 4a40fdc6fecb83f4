import type { FieldRule } from '../../../ui/fields/fieldRules'
import type { Unit } from './unitValue'

/** What a `UnitField` allows in each of its units. */
export const UNIT_RULES: Record<Unit, FieldRule> = {
  amt: { type: 'currency', allowClamp: true },
  pct: { type: 'percent-rate', allowClamp: true },
}
