import { Users } from 'lucide-react'
import type { PerformanceReport } from '../../data/wire/admin/performance'
import { useTexts } from '../../state/language/useTexts'
import { InfoTip } from '../../ui/tooltip/InfoTip'
import { callAdmin, operatorMessage } from '../api/callAdmin'
import { AdminTab } from '../kit/AdminTab'
import { ReloadControls } from '../kit/ReloadControls'
import { SkeletonChartGrid, SkeletonStatCards } from '../kit/Skeletons'
import { StatTiles } from '../kit/StatTiles'
import { ErrorState } from '../kit/states'
import { useAutoReload } from '../kit/useAutoReload'
import { formatMs } from './formatMs'
import { statusClassLevel } from './latencyLevels'
import './performance.css'
import { RouteTable } from './RouteTable'
import { latencyHelp, TEXTS } from './texts'

/** How many people there are, and how long they wait for the backend. */
export function AdminPerformance() {
  const text = useTexts(TEXTS)
  const performance = useAutoReload('performance', () => callAdmin('GET /admin/performance'))
  const { data, lastError, reload } = performance
  return (
    <AdminTab title={text.title} actions={<ReloadControls of={performance} />}>
      {lastError && (
        <ErrorState
          title={text.failed}
          message={operatorMessage(lastError) || 'Failed to load'}
          onRetry={reload}
          retryLabel={text.retry}
        />
      )}
      {!data && !lastError && (
        <>
          <SkeletonStatCards count={8} />
          <SkeletonChartGrid count={4} minWidth={420} chartHeight={180} />
        </>
      )}
      {data?.kpis && <People {...data.kpis} />}
      {data && <Latency report={data} />}
    </AdminTab>
  )
}

function People({ total, signups7d, signups30d, activeUsers }: NonNullable<PerformanceReport['kpis']>) {
  const text = useTexts(TEXTS)
  return (
    <section className="performance-section">
      <h2>{text.people}</h2>
      <StatTiles
        stats={[
          { label: text.total, value: total, icon: Users },
          { label: text.signups7d, value: signups7d },
          { label: text.signups30d, value: signups30d },
          { label: 'DAU', value: activeUsers.dau },
          { label: 'WAU', value: activeUsers.wau },
          { label: 'MAU', value: activeUsers.mau },
        ]}
      />
    </section>
  )
}

function Latency({ report: { overall, statusCodes, routes, bufferSize } }: { report: PerformanceReport }) {
  const text = useTexts(TEXTS)
  const classes = Object.entries(statusCodes).toSorted(([a], [b]) => (a < b ? -1 : 1))
  return (
    <section className="performance-section">
      <h2 aria-label={text.latency}>
        {text.latency}
        <InfoTip text={latencyHelp(bufferSize)} />
      </h2>
      <StatTiles
        kind="small"
        stats={[
          { label: text.requests, value: overall.count },
          { label: 'p50', value: formatMs(overall.p50) },
          { label: 'p95', value: formatMs(overall.p95) },
          { label: 'p99', value: formatMs(overall.p99) },
          { label: text.average, value: formatMs(overall.avg) },
        ]}
      />
      <ul className="performance-classes">
        {classes.map(([name, count]) => {
          const level = statusClassLevel(name)
          return (
            <li key={name}>
              <span className="performance-dot" role="img" aria-label={level} data-level={level} />
              {name}: {count}
            </li>
          )
        })}
      </ul>
      {routes.length > 0 && <RouteTable routes={routes} />}
    </section>
  )
}
