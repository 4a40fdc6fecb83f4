import { LazySection } from '../../../blocks/errorBoundary/LazySection'
import { onDemand } from '../../../lib/onDemand'
import { accessibleTextColor } from '../../../ui/accessibleTextColor'
import { TabSelector } from '../../../ui/tabs/TabSelector'
import { ProportionBar } from '../../kit/results/ProportionBar'
import { toBreakdownSegments } from '../../kit/results/shares'
import { barsPieOptions, useBreakdownView } from '../../kit/results/useBreakdownView'
import type { BudgetCategory } from '../form'
import { amountOf, tintColor } from '../totals'
import type { Budget } from '../useBudget'
import './breakdown.css'
import { sharesInWords } from './BudgetFlow'

export const BREAKDOWN_ID = 'budget-breakdown'

/** As high as a ring with its legend. */
const PIE_PX = 260
/** For a line whose section has been deleted. */
const NO_SECTION_COLOR = '#94a3b8'

const BreakdownPie = onDemand(async () => (await import('./BreakdownPie')).BreakdownPie)

interface ChartProps {
  budget: Budget
  title: string
  color: string
  data: readonly { name: string; value: number; color: string }[]
  isPie: boolean
}

function BreakdownChart({ budget, title, color, data, isPie }: ChartProps) {
  const { text, money, language } = budget
  const segments = toBreakdownSegments(
    data.map(({ name, ...part }) => ({ label: name, ...part })),
    money,
    language,
  )
  return (
    <div className="budget-breakdown__chart">
      <h4 style={{ color: accessibleTextColor(color) }}>{title}</h4>
      {isPie ? (
        <LazySection heightPx={PIE_PX}>
          <BreakdownPie heightPx={PIE_PX} name={title} data={data} format={money} />
        </LazySection>
      ) : (
        <ProportionBar
          segments={segments}
          legend="list"
          ariaLabel={text.labelled(text.breakdown, sharesInWords(segments))}
        />
      )}
    </div>
  )
}

/** What each section and each person spends on what. */
export function Breakdown({ budget }: { budget: Budget }) {
  const { text, totals, values, language, lineName, sectionName } = budget
  const sections = totals.sections.filter(({ lines }) => lines.length > 0)
  // A line has the same colour in the chart of its section and in those of the people.
  const colors = new Map(
    sections.flatMap(({ section, lines }) =>
      lines.map((line, place) => [line.id, tintColor(section.color, place)]),
    ),
  )
  const part = (line: BudgetCategory, value: number) => ({
    name: lineName(line) || '?',
    value,
    color: colors.get(line.id) ?? NO_SECTION_COLOR,
  })
  const people = totals.isShared
    ? totals.people.map(({ person, parts }) => ({
        person,
        data: parts.map(({ line, value }) => part(line, Math.round(value))).filter(({ value }) => value > 0),
      }))
    : []
  const partCount = Math.max(
    0,
    ...sections.map(({ lines }) => lines.length),
    ...people.map(({ data }) => data.length),
  )
  const [view, setView] = useBreakdownView(partCount, String(totals.isShared ? values.people.length : 0))
  const isPie = view === 'default'
  return (
    <section id={BREAKDOWN_ID} className="budget-breakdown" data-ph-mask="">
      <div className="budget-breakdown__head">
        <h3>{text.breakdown}</h3>
        <TabSelector
          size="sm"
          ariaLabel={text.breakdownType}
          value={view}
          onChange={setView}
          options={barsPieOptions(language)}
        />
      </div>
      <div className="budget-breakdown__charts">
        {sections.map(({ section, lines }) => (
          <BreakdownChart
            key={`section ${section.id}`}
            budget={budget}
            title={sectionName(section)}
            color={section.color}
            data={lines.map((line) => part(line, amountOf(line)))}
            isPie={isPie}
          />
        ))}
        {people
          .filter(({ data }) => data.length > 0)
          .map(({ person, data }) => (
            <BreakdownChart
              key={`person ${person.id}`}
              budget={budget}
              title={person.name}
              color={person.color}
              data={data}
              isPie={isPie}
            />
          ))}
      </div>
    </section>
  )
}
