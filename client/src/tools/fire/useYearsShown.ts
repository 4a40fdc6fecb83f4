import { useState } from 'react'
import {
  type DetailedFireInput,
  FIRE_MAX_YEARS,
  type FireProjection,
} from '../../engines/retirement/fireProjection'

const AT_FIRST = 30

/** Enough years to show the beginning of retirement and, on the tab with pensions, of those too. */
export function yearsWorthShowing(input: DetailedFireInput, yearsToFire: number, hasPensions: boolean) {
  const untilPensions = Math.max(input.cppStartAge, input.oasStartAge) - input.age
  const pensionYears = hasPensions && untilPensions > 0 ? untilPensions + 3 : 0
  return Math.min(FIRE_MAX_YEARS, Math.max(yearsToFire + 5, pensionYears))
}

/** How many years the chart shows. The person's choice holds until the plan changes. */
export function useYearsShown(
  input: DetailedFireInput,
  simple: Pick<FireProjection, 'yearsToFire'>,
  detailed: Pick<FireProjection, 'yearsToFire'> | null,
) {
  // Trying another withdrawal rate or TFSA share isn't another plan.
  const { withdrawalPercent: _rate, tfsaPercent: _share, ...asked } = input
  const plan = JSON.stringify([asked, detailed !== null])
  const [shown, setShown] = useState({ years: AT_FIRST, chosenFor: '' })
  const { yearsToFire } = detailed ?? simple
  if (yearsToFire !== null && shown.chosenFor !== plan) {
    const years = yearsWorthShowing(input, yearsToFire, detailed !== null)
    if (years !== shown.years) setShown({ years, chosenFor: '' })
  }
  return [shown.years, (years: number) => setShown({ years, chosenFor: plan })] as const
}
