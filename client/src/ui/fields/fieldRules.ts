import type { Bilingual } from '../../lib/bilingual'

/**
 * What happens with a wrong value. "flash" marks the field for a moment and may replace the value; "hint" shows a
 * message; "block" also stops the form; "silent" only corrects the text.
 */
export type ValidationTier = 'flash' | 'hint' | 'block' | 'silent'

interface TypeRule {
  min: number
  max: number
  tier: ValidationTier
  decimals?: number
}

const number = (min: number, max: number, decimals?: number): TypeRule => ({
  min,
  max,
  tier: 'flash',
  decimals,
})
/** For texts, the bounds are lengths. */
const text = (min: number, max: number): TypeRule => ({ min, max, tier: 'hint' })

export const FIELD_RULES = {
  currency: number(0, 99_999_999, 2),
  'currency-signed': number(-9_999_999, 99_999_999, 2),
  'percent-rate': number(0, 100, 2),
  'percent-extended': number(0, 999, 2),
  'percent-signed': number(-100, 100, 2),
  year: number(1900, 2200),
  age: number(0, 120),
  'age-working': number(18, 100),
  'years-count': number(0, 99),
  count: number(0, 9_999),
  email: text(5, 254),
  password: text(8, 128),
  'display-name': text(1, 50),
  ticker: text(1, 8),
} satisfies Record<string, TypeRule>

export type FieldType = keyof typeof FIELD_RULES

export interface ValidationResult {
  tier: ValidationTier
  /** The type and the reason, with a dot between them: "currency.tooHigh". */
  code: string
  message?: Bilingual
  /** The value that replaces the one in the field. */
  clampedValue?: number | string
  /** What screen readers read when the value is replaced. */
  ariaAnnouncement?: Bilingual
}

/** The values that one field of a form accepts. */
export interface FieldRule {
  type: FieldType
  min?: number
  max?: number
  tierOverride?: ValidationTier
  /** Whether a value out of bounds is replaced by the nearest bound. */
  allowClamp?: boolean
  /** Checked before the other rules. If it returns a result, that one counts. */
  custom?: (text: string, formState: unknown) => ValidationResult | undefined
}
