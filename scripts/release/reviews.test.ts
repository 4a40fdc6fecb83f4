import { expect, test } from 'vitest'
import { overdue } from './reviews.mjs'

test.each([
  ['2026-01-01', 12, '2026-12-31', '2027-01-01'],
  ['2026-08-31', 6, '2027-02-27', '2027-02-28'],
])(
  'verified on %s for %i months, it still holds on %s and is due on %s',
  (verifiedOn, cadenceMonths, last, due) => {
    const review = { name: 'OAS', verifiedOn, cadenceMonths }
    expect(overdue([review], last)).toEqual([])
    expect(overdue([review], due)).toEqual([`OAS: verified on ${verifiedOn}, due again on ${due}`])
  },
)
