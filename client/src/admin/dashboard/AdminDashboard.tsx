import { ChartColumn, ChartSpline, LayoutDashboard, Users } from 'lucide-react'
import { useState } from 'react'
import type { AnalyticsWire } from '../../data/wire/admin/analytics'
import { formatNumber } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { TabSelector } from '../../ui/tabs/TabSelector'
import { callAdmin, operatorMessage } from '../api/callAdmin'
import { AdminTab } from '../kit/AdminTab'
import { ReloadControls } from '../kit/ReloadControls'
import { Skeleton, SkeletonChartGrid, SkeletonStatCards } from '../kit/Skeletons'
import { StatTiles } from '../kit/StatTiles'
import { EmptyState, ErrorState } from '../kit/states'
import { useAutoReload } from '../kit/useAutoReload'
import './analytics.css'
import { FailedQuotes } from './FailedQuotes'
import { InsightChart } from './InsightChart'
import { TEXTS } from './texts'

const PANEL_ID = 'admin-dashboard-panel'
const TAB_ID = 'admin-dashboard-tab'

/** How the product is used, according to the analytics service. */
export function AdminDashboard() {
  const text = useTexts(TEXTS)
  const analytics = useAutoReload('analytics', () => callAdmin('GET /admin/analytics'))
  const { data, lastError, isLoading, reload } = analytics
  return (
    <AdminTab title={text.title} actions={<ReloadControls of={analytics} />}>
      {lastError && (
        <ErrorState
          title={text.failed}
          message={operatorMessage(lastError) || text.failed}
          onRetry={reload}
          retryLabel={text.retry}
        />
      )}
      {!data && !lastError && <Placeholders />}
      {data && (
        <div className="analytics" aria-busy={isLoading}>
          {data.summary && <Summary {...data.summary} dashboards={data.dashboards} />}
          {data.dashboards.length > 0 && <Dashboards dashboards={data.dashboards} />}
          {data.dashboards.length === 0 && !isLoading && !lastError && (
            <EmptyState title={text.none} description={text.noneHint} />
          )}
        </div>
      )}
      <FailedQuotes />
    </AdminTab>
  )
}

const Placeholders = () => (
  <>
    <SkeletonStatCards count={4} />
    <div className="analytics-tab-places" aria-hidden>
      <Skeleton width={90} height={32} />
      <Skeleton width={90} height={32} />
      <Skeleton width={90} height={32} />
    </div>
    <SkeletonChartGrid count={6} minWidth={420} chartHeight={220} />
  </>
)

type SummaryProps = NonNullable<AnalyticsWire['summary']> & Pick<AnalyticsWire, 'dashboards'>

function Summary({ events30d, persons, dashboards }: SummaryProps) {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  return (
    <StatTiles
      kind="icon"
      stats={[
        { label: text.events, value: formatNumber(events30d ?? 0, language), icon: ChartSpline },
        { label: text.users, value: persons ?? 0, icon: Users },
        { label: text.dashboards, value: dashboards.length, icon: LayoutDashboard },
        {
          label: text.charts,
          value: dashboards.flatMap(({ insights }) => insights).length,
          icon: ChartColumn,
        },
      ]}
    />
  )
}

/** Chosen by their index. Names can't be used: they may contain spaces, which an id can't, and two may be the same. */
function Dashboards({ dashboards }: Pick<AnalyticsWire, 'dashboards'>) {
  const text = useTexts(TEXTS)
  const [chosen, setChosen] = useState(0)
  const shown = chosen < dashboards.length ? chosen : 0
  return (
    <>
      <TabSelector
        ariaLabel={text.tabs}
        tone="blue"
        options={dashboards.map(({ name }, place) => ({ key: place, label: name }))}
        value={shown}
        onChange={setChosen}
        idBase={TAB_ID}
        controls={PANEL_ID}
        flipOnActiveClick={false}
      />
      <div
        key={shown}
        id={PANEL_ID}
        role="tabpanel"
        aria-labelledby={`${TAB_ID}-${shown}`}
        className="analytics-insights"
      >
        {dashboards[shown]?.insights.map((insight) => (
          <InsightChart key={insight.id} insight={insight} />
        ))}
      </div>
    </>
  )
}
