import { PROVINCES } from '../../data/taxYear/provinces'
import type { PersonalWire } from '../../data/wire/sync'
import { isRecord } from '../../lib/record'

/** What several calculators ask for. Each value is the text that was typed, or empty. */
export interface SharedProfile {
  /** Gross dollars a year. */
  annualIncome: string
  /** Two-letter code. */
  province: string
  birthYear: string
  /** Percent a year. */
  sharedReturnRate: string
  sharedInflationRate: string
  monthlyExpenses: string
  emergencyCash: string
  nonMortgageDebt: string
}

export type ProfileField = keyof SharedProfile

export const WIRE_NAMES = {
  annualIncome: 'salary',
  province: 'province',
  birthYear: 'birth_year',
  sharedReturnRate: 'expected_return',
  sharedInflationRate: 'inflation_rate',
  monthlyExpenses: 'monthly_expenses',
  emergencyCash: 'emergency_cash',
  nonMortgageDebt: 'non_mortgage_debt',
} as const satisfies Record<ProfileField, keyof PersonalWire>

export const PROFILE_FIELDS = Object.keys(WIRE_NAMES) as ProfileField[]

/** The calculators' hub fills these in by itself where nobody has entered them. */
export const ASSUMED_RATES = ['sharedReturnRate', 'sharedInflationRate'] as const satisfies ProfileField[]

export const EMPTY_PROFILE = Object.fromEntries(
  PROFILE_FIELDS.map((field) => [field, '']),
) as unknown as SharedProfile

/** Figures that one calculator passes to another while the page is open. */
export const NO_SESSION_FIGURES = {
  monthlyDebtPayments: 0,
  /** The part of these payments that is for cars. */
  carDebtPayment: 0,
  carMonthlyPayment: 0,
  /** Percent a year. */
  carLoanRate: 0,
  carLoanBalance: 0,
}

export type SessionFigures = typeof NO_SESSION_FIGURES

/** The text for a field from a stored or received value; null if the value isn't valid for the field. */
export function profileText(field: ProfileField, value: unknown): string | null {
  if (value === '') return ''
  if (field === 'province') return PROVINCES.some(({ code }) => code === value) ? String(value) : null
  if (typeof value === 'number') return Number.isFinite(value) ? String(value) : null
  return typeof value === 'string' ? value : null
}

/** The figures that the account has. Fields that it doesn't have are left out, so their local values stay. */
export function fromWire(personal: unknown): Partial<SharedProfile> {
  if (!isRecord(personal)) return {}
  const known = PROFILE_FIELDS.map(
    (field) => [field, profileText(field, personal[WIRE_NAMES[field]])] as const,
  )
  return Object.fromEntries(known.filter(([, text]) => text))
}

const numberOrNull = (text: string) => {
  const value = text.trim() === '' ? Number.NaN : Number(text)
  return Number.isFinite(value) ? value : null
}

export const toWire = (profile: SharedProfile) =>
  Object.fromEntries(
    PROFILE_FIELDS.map((field) => [
      WIRE_NAMES[field],
      field === 'province' ? profile.province || null : numberOrNull(profile[field]),
    ]),
  ) as unknown as PersonalWire
