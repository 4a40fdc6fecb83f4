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
  /** Withdrawals of earlier years. */
  tfsaPreviousWithdrawals: entry(),
  rrspNoaRoom: entry(),
  rrspPrevIncome: entry(),
  /** Contributions of this year. */
  rrspContributed: entry(),
  rrspPensionAdjustment: entry('0'),
  /** Whether the person has an employer's pension plan. */
  rrspPaOpen: choice(['yes', 'no'], 'no'),
  /** Contributions of all years so far. */
  fhsaContributed: entry(),
  fhsaCarryforward: entry(),
  /** Empty until the question was answered, which counts as no. */
  fhsaOpened: choice(['yes', 'no', ''], ''),
  fhsaYearOpened: entry(),
  balance: entry(),
  /** Dollars a year. */
  contribution: entry(),
  rate: entry('5'),
  years: entry('25'),
  inflation: entry(),
  projProvince: entry(),
}

export type RegisteredValues = FormValues<typeof REGISTERED_FORM>

/** By the clock of the device. */
export const thisYear = () => new Date().getFullYear()

/** The whole number at the beginning of a text. */
export const wholeNumber = (text: string) => Math.trunc(parseNumberOr(text, 0))

/** The profile's year in the form in which the field holds it; empty if there is none. */
export const asYear = (text: string) => (wholeNumber(text) > 0 ? String(wholeNumber(text)) : '')

/** Moves the year in which an FHSA was opened to the first possible one, if it is earlier. */
export function registeredRules({ fhsaYearOpened }: RegisteredValues): Partial<RegisteredValues> | undefined {
  const year = wholeNumber(fhsaYearOpened)
  return year >= 1 && year < FHSA_FIRST_YEAR ? { fhsaYearOpened: String(FHSA_FIRST_YEAR) } : undefined
}

/** Makes a stored form fit this release, and this year. */
export function migrateRegisteredForm(record: ToolRecord): ToolRecord {
  return {
    ...record,
    // Somebody who had no FHSA when the form was stored would open it this year, not then.
    ...(record.fhsaOpened !== 'yes' && { fhsaYearOpened: undefined }),
    // Older records hold a pension adjustment without the answer that there is a pension.
    rrspPaOpen: record.rrspPaOpen ?? (Number(record.rrspPensionAdjustment) > 0 ? 'yes' : 'no'),
  }
}
