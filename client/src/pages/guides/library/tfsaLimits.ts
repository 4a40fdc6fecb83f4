import { TFSA_FIRST_YEAR } from '../../../data/taxYear/registeredAccounts'
import { money } from '../../../texts/figures'
import type { Cell } from './guide'

/** Neighbouring years with the same limit share a row. */
export function tfsaLimitRows(limits: Readonly<Record<number, number>>, lastYear: number): readonly Cell[][] {
  const groups: { first: number; last: number; limit: number }[] = []
  for (let year = TFSA_FIRST_YEAR; year <= lastYear; year++) {
    const limit = limits[year] ?? 0
    const group = groups.at(-1)
    if (group?.limit === limit) group.last = year
    else groups.push({ first: year, last: year, limit })
  }
  return groups.map(({ first, last, limit }) => [
    first === last ? `${first}` : `${first}-${last}`,
    money(limit),
  ])
}
