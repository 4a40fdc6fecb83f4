import { expect, test } from 'vitest'
import { VERIFIED_GROUPS } from '../../client/src/data/verifiedGroups'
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

test('OAS and GIS change every quarter, so somebody looks at them every quarter', () => {
  const reviews = VERIFIED_GROUPS.map((group) => ({ ...group, name: group.id, verifiedOn: '2026-01-01' }))
  expect(overdue(reviews, '2026-04-01')).toEqual(['oas-gis: verified on 2026-01-01, due again on 2026-04-01'])
})
