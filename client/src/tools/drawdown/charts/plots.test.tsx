// @vitest-environment jsdom
import { render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { BalanceFanPlot } from '../../kit/simulation/BalanceFanPlot'
import { IncomePlot } from './IncomePlot'

const AGES = Array.from({ length: 60 }, (_, n) => 50 + n)
const SPLIT = { tfsa: 1, rrsp: 1, nonReg: 1 }

test('a screen reader gets every year of the income and of the simulated balance', () => {
  const schedule = AGES.map((age) => ({
    age,
    year: 2000 + age,
    withdrawals: SPLIT,
    rrifMinimum: 0,
    taxes: { fed: 0, prov: 0, total: 0 },
    grossSpending: 3,
    netSpending: 3,
    nominalSpend: 3,
    govIncome: { cpp: 0, oas: 0, gis: 0 },
    endBalance: { ...SPLIT, total: 3 },
    exhausted: false,
  }))
  const balances = AGES.map((age) => ({ age, p10: 1, p25: 2, p50: 3, p75: 4, p90: 5 }))
  for (const plot of [
    <IncomePlot key="income" schedule={schedule} />,
    <BalanceFanPlot key="fan" rows={balances} name="Balance" optimistic="Best" pessimistic="Worst" />,
  ]) {
    const { unmount } = render(plot, { wrapper: LanguageProvider })
    expect(screen.getAllByRole('row')).toHaveLength(1 + AGES.length)
    unmount()
  }
})
