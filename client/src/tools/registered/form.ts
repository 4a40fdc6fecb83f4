import { FHSA_FIRST_YEAR } from '../../data/taxYear/registeredAccounts'
import { parseNumberOr } from '../../lib/parseNumberOr'
import type { ToolRecord } from '../../state/toolStorage/toolStorage'
import { choice, entry, type FormValues } from '../kit/form/fields'

/** Amounts are in dollars, rates in percent. */
export const REGISTERED_FORM = {
  tfsaBirthYear: entry(),
  /** All deposits since the first TFSA. */
  tfsaContributed: entry(),
  tfsaResidencyYear: entry(),
  /** Those of earlier years. */
  tfsaPreviousWithdrawals: entry(),
  rrspNoaRoom: entry(),
  rrspPrevIncome: entry(),
  /** This year. */
  rrspContributed: entry(),
  rrspPensionAdjustment: entry('0'),
  /** Whether there is an employer's pension. */
  rrspPaOpen: choice(['yes', 'no'], 'no'),
  /** In all the years so far. */
  fhsaContributed: entry(),
  fhsaCarryforward: entry(),
  /** Empty until the question was answered, which counts as no. */
  fhsaOpened: choice(['yes', 'no', ''], ''),
  fhsaYearOpened: entry(),
  balance: entry(),
  /** A year. */
  contribution: entry(),
  rate: entry('5'),
  years: entry('25'),
  inflation: entry(),
  projProvince: entry(),
}

export type RegisteredValues = FormValues<typeof REGISTERED_FORM>

/** By the clock of the device. */
export const thisYear = () => new Date().getFullYear()

/** The whole number that a text begins with. */
export const wholeNumber = (text: string) => Math.trunc(parseNumberOr(text, 0))

/** A year of the profile as the field holds it; empty without one. */
export const asYear = (text: string) => (wholeNumber(text) > 0 ? String(wholeNumber(text)) : '')

/** No FHSA is older than the first ones. */
export function registeredRules({ fhsaYearOpened }: RegisteredValues): Partial<RegisteredValues> | undefined {
  const year = wholeNumber(fhsaYearOpened)
  return year >= 1 && year < FHSA_FIRST_YEAR ? { fhsaYearOpened: String(FHSA_FIRST_YEAR) } : undefined
}

/** Older records hold a pension adjustment without the answer that there is a pension. */
export function migrateRegisteredForm(record: ToolRecord): ToolRecord {
  if (record.rrspPaOpen !== undefined) return record
  return { ...record, rrspPaOpen: Number(record.rrspPensionAdjustment) > 0 ? 'yes' : 'no' }
}
