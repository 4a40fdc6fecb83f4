import type { DrawdownScheduleRow } from '../../../engines/retirement/drawdown/types'
import { useTexts } from '../../../state/language/useTexts'
import { BalancesByAccountChart } from './BalancesByAccountChart'
import { ExpandableChart } from './ExpandableChart'
import { IncomeBySourceChart } from './IncomeBySourceChart'
import { SERIES_TEXTS } from './series'

interface SectionProps {
  schedule: readonly DrawdownScheduleRow[]
}

/**
 * The income chart under its heading. `isSilent` hides it from screen readers, where a table beside it has the same
 * figures.
 */
export function IncomeSection({ schedule, isSilent }: SectionProps & { isSilent?: boolean }) {
  const text = useTexts(SERIES_TEXTS)
  return (
    <ExpandableChart
      heading={text.incomeTitle}
      note={text.incomeNote}
      title={text.incomeTitleGross}
      render={(height) => (
        <IncomeBySourceChart schedule={schedule} height={height} isSilent={isSilent && !height} />
      )}
    />
  )
}

/** The chart of the balances under its heading. */
export function BalancesSection({ schedule }: SectionProps) {
  const text = useTexts(SERIES_TEXTS)
  return (
    <ExpandableChart
      heading={text.balancesTitle}
      note={text.balancesNote}
      title={text.balancesTitle}
      render={(height) => <BalancesByAccountChart schedule={schedule} height={height} />}
    />
  )
}
