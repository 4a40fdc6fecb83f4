import { expect, test } from 'vitest'
import { historyRangeLabel, pageOf } from './paging'

test.each([
  [23, 0, '1–10 of 23', 'Page 1 of 3'],
  [23, 20, '21–23 of 23', 'Page 3 of 3'],
  [20, 10, '11–20 of 20', 'Page 2 of 2'],
  [0, 0, 'No broadcasts', 'Page 1 of 1'],
])('%i broadcasts from the %ith on', (total, offset, range, page) => {
  const place = { total, limit: 10, offset }
  const { current, pages } = pageOf(place)
  expect([historyRangeLabel(place), `Page ${current} of ${pages}`]).toEqual([range, page])
})
