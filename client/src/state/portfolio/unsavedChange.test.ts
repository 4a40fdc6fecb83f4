import { expect, test } from 'vitest'
import { holding, portfolio } from '../../../test/holdings'
import type { PortfolioCollection } from './types'
import { changeSince, withChange } from './unsavedChange'

const [xic, vfv] = [holding('XIC.TO', 10), holding('VFV.TO', 3)]
const saved: PortfolioCollection = {
  portfolios: [portfolio('a', [xic, vfv]), portfolio('b', [holding('ZAG.TO', 1)])],
  activeId: 'a',
}
const [a, b] = saved.portfolios as [(typeof saved.portfolios)[0], (typeof saved.portfolios)[0]]
/** The change as it is read back from storage. */
const noted = (latest: PortfolioCollection): unknown => JSON.parse(JSON.stringify(changeSince(saved, latest)))

test.each<[string, PortfolioCollection]>([
  ['an edit', { ...saved, portfolios: [{ ...a, holdings: [xic, { ...vfv, shares: 4 }] }, b] }],
  [
    'a removed row and a new one',
    { ...saved, portfolios: [{ ...a, holdings: [vfv, holding('NEW', 1)] }, b] },
  ],
  ['a new portfolio', { portfolios: [a, b, portfolio('c', [xic])], activeId: 'c' }],
  ['portfolios that changed places', { ...saved, portfolios: [b, a] }],
])('%s is stored briefly and restored completely', (_change, latest) => {
  expect(withChange(saved, noted(latest))).toEqual(latest)
  expect(JSON.stringify(noted(latest))).not.toContain('ZAG.TO')
})

test('a change of another collection changes nothing, and removes no portfolio that it doesn’t know', () => {
  const edit = noted({ ...saved, portfolios: [{ ...a, holdings: [xic, { ...vfv, shares: 4 }] }, b] })
  const other = { ...saved, portfolios: [portfolio('a', [vfv]), b] }
  expect(withChange(other, edit)).toBe(other)
  expect(withChange(saved, { portfolios: 'none' })).toBe(saved)
  const more = { ...saved, portfolios: [a, b, portfolio('c')] }
  expect(withChange(more, edit).portfolios.map(({ id }) => id)).toEqual(['a', 'b', 'c'])
})
