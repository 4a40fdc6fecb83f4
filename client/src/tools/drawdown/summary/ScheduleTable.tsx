import type { ReactNode } from 'react'
import { DRAWDOWN_LIMITS, type DrawdownScheduleRow } from '../../../engines/retirement/drawdown/types'
import { formatCurrency } from '../../../lib/format'
import { formatShareText } from '../../../lib/shareText'
import { useLanguage } from '../../../state/language/LanguageProvider'
import '../../kit/layout/layout.css'
import { ResponsiveYearTable } from '../../kit/results/ResponsiveYearTable'
import type { YearTableColumn } from '../../kit/results/yearTable'
import { ExpandableChart } from '../charts/ExpandableChart'
import { DRAWDOWN_SOURCE_COLORS, SERIES_TEXTS } from '../charts/series'
import { deliveredTone } from './comparison'
import './summary.css'
import { SCHEDULE_TEXTS, SUMMARY_TEXTS } from './texts'

const NOTHING = <span className="schedule-nothing">—</span>

/** The chosen strategy, one line for each year. */
export function ScheduleTable({ schedule }: { schedule: readonly DrawdownScheduleRow[] }) {
  const { language } = useLanguage()
  const summary = SUMMARY_TEXTS[language]
  const hasFirstRrifYear = schedule.some(({ age }) => age === DRAWDOWN_LIMITS.RRIF_START_AGE)
  return (
    <>
      <ExpandableChart
        heading={summary.yearTable}
        note={summary.yearTableNote(schedule.length)}
        title={summary.yearTable}
        render={(height) => (
          <div className="schedule-scroll" style={height ? { maxHeight: height } : undefined}>
            <YearRows schedule={schedule} />
          </div>
        )}
      />
      {hasFirstRrifYear && (
        <p className="tool-note">
          <span aria-hidden>★ </span>
          {summary.rrifBegins}
        </p>
      )}
    </>
  )
}

function YearRows({ schedule }: { schedule: readonly DrawdownScheduleRow[] }) {
  const { language } = useLanguage()
  const text = SCHEDULE_TEXTS[language]
  const names = SERIES_TEXTS[language]
  const money = (amount: number) => formatCurrency(amount, language)
  const amount = (value: number) => (value === 0 ? NOTHING : money(value))
  const column = (
    key: string,
    label: string,
    group: string,
    render: (row: DrawdownScheduleRow) => ReactNode,
  ): YearTableColumn<DrawdownScheduleRow> => ({ key, label, group, render })
  return (
    <ResponsiveYearTable
      caption={text.caption}
      mobileMode="minibar"
      summaryKeys={['target', 'endbal']}
      viewToggle={{ compactLabel: text.bars, tableLabel: text.table }}
      barGroup={{
        values: ({ withdrawals: { tfsa, rrsp, nonReg } }) => [tfsa, rrsp, nonReg],
        colors: [DRAWDOWN_SOURCE_COLORS.tfsa, DRAWDOWN_SOURCE_COLORS.rrif, DRAWDOWN_SOURCE_COLORS.nonReg],
        labels: [names.tfsa, names.rrif, names.nonReg],
        keys: ['tfsa', 'rrif', 'nonreg'],
        formatTotal: money,
      }}
      rows={schedule}
      rowKey={({ age }) => age}
      columns={[
        {
          key: 'age',
          label: names.age,
          render: ({ age }) =>
            age === DRAWDOWN_LIMITS.RRIF_START_AGE ? <strong className="schedule-rrif">{age} ★</strong> : age,
        },
        column('tfsa', names.tfsa, text.withdrawals, ({ withdrawals }) => amount(withdrawals.tfsa)),
        column('rrif', names.rrif, text.withdrawals, ({ withdrawals }) => amount(withdrawals.rrsp)),
        column('nonreg', names.nonReg, text.withdrawals, ({ withdrawals }) => amount(withdrawals.nonReg)),
        column('cpp', names.cpp, text.government, ({ govIncome }) => amount(govIncome.cpp)),
        column('oas', names.oas, text.government, ({ govIncome }) => amount(govIncome.oas)),
        column('gis', names.gis, text.government, ({ govIncome }) => amount(govIncome.gis)),
        column('tax', text.tax, text.result, ({ taxes: { total } }) =>
          total === 0 ? NOTHING : <span className="schedule-tax">{money(-total)}</span>,
        ),
        {
          key: 'target',
          label: names.targetNet,
          cellStyle: { color: 'var(--text-secondary)' },
          render: ({ nominalSpend }) => amount(nominalSpend),
        },
        column('delivered', text.delivered, text.result, (row) =>
          row.nominalSpend > 0 ? (
            <strong className="schedule-delivered" data-tone={deliveredTone(row)}>
              {formatShareText(row.netSpending, row.nominalSpend, language)}
            </strong>
          ) : (
            NOTHING
          ),
        ),
        {
          key: 'endbal',
          label: text.endBalance,
          cellStyle: { fontWeight: 'var(--weight-medium)' },
          render: ({ endBalance }) => money(endBalance.total),
        },
      ]}
    />
  )
}
