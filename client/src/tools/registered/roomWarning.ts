import { FHSA_ANNUAL_LIMIT, RRSP_ALLOWED_EXCESS } from '../../data/taxYear/registeredAccounts'
import type { ContributionRoom, RegisteredAccountKey } from '../../engines/registeredAccounts'
import { formatCurrency } from '../../lib/format'
import type { Language } from '../../lib/language'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { fhsaWindow, penalisedExcess, roomByNotice } from './calculation'
import { type RegisteredValues, thisYear } from './form'
import { TEXTS } from './texts'

/** Says that more was paid in than there was room for, or that an FHSA can't have been opened this year. */
export function roomWarning(
  values: RegisteredValues,
  account: RegisteredAccountKey,
  room: ContributionRoom,
  language: Language,
): string | null {
  const text = TEXTS[language]
  const money = (amount: number) => formatCurrency(amount, language)
  const excess = penalisedExcess(values, account, room)
  // Nothing can have been carried forward into the first year, nor can much have been paid in. The field says this year
  // until somebody chooses.
  const isYearDoubtful =
    account === 'fhsa' &&
    fhsaWindow(values, thisYear()).opened === thisYear() &&
    (excess > 0 || room.annualLimit > FHSA_ANNUAL_LIMIT)
  const warnings = [
    excess > 0 && text.overpaid[account](money(excess), money(RRSP_ALLOWED_EXCESS)),
    isYearDoubtful && text.checkYearOpened,
  ].filter((warning) => warning !== false)
  return warnings.join(' ') || null
}

/** Says what is left in an RRSP if the typed room already includes last year's income. */
export function noticeWarning(
  values: RegisteredValues,
  account: RegisteredAccountKey,
  room: ContributionRoom,
  language: Language,
): string | null {
  const left = roomByNotice(values, account, room)
  if (left === null) return null
  const money = (amount: number) => formatCurrency(amount, language)
  const typed = money(parseNumberOr(values.rrspNoaRoom, 0))
  return TEXTS[language].maybeTwice(typed, thisYear(), money(Math.abs(left)), left < 0)
}
