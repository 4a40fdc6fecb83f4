import { memo, type ReactNode } from 'react'
import type { InsightWire } from '../../data/wire/admin/analytics'
import { CHART_HEIGHTS } from '../../ui/chart/theme'
import '../../ui/surface/surface.css'
import './analytics.css'
import { FunnelChart } from './FunnelChart'
import { LifecycleChart } from './LifecycleChart'
import { RetentionTable } from './RetentionTable'
import { TrendsChart } from './TrendsChart'

interface InsightCardProps {
  name: string
  children: ReactNode
}

const InsightCard = ({ name, children }: InsightCardProps) => (
  <section className="surface-flat insight-card">
    <h2>{name}</h2>
    <div style={{ minHeight: CHART_HEIGHTS.admin }}>{children}</div>
  </section>
)

/** One question to the analytics service, drawn as its answer asks for. Drawn again only when there is another answer. */
export const InsightChart = memo(function InsightChart({ insight }: { insight: InsightWire }) {
  const { name } = insight
  switch (insight.type) {
    case 'trends':
      return (
        <InsightCard name={name}>
          <TrendsChart insight={insight} />
        </InsightCard>
      )
    case 'funnels':
      return (
        <InsightCard name={name}>
          <FunnelChart insight={insight} />
        </InsightCard>
      )
    case 'lifecycle':
      return (
        <InsightCard name={name}>
          <LifecycleChart insight={insight} />
        </InsightCard>
      )
    case 'retention':
      return (
        <InsightCard name={name}>
          <RetentionTable insight={insight} />
        </InsightCard>
      )
    case 'error':
      return (
        <InsightCard name={name}>
          <p className="insight-note">Failed to load: {insight.error}</p>
        </InsightCard>
      )
    default:
      // A newer backend may send a type that this panel doesn't know.
      return (
        <InsightCard name={name}>
          <p className="insight-note">Unsupported chart type: {(insight as InsightWire).type}</p>
        </InsightCard>
      )
  }
})
