import type { CSSProperties, ReactNode } from 'react'
import { useTexts } from '../../state/language/useTexts'
import { bilingual } from '../../lib/bilingual'
import '../../ui/surface/surface.css'
import './skeletons.css'

const TEXTS = bilingual({ loading: { en: 'Loading', fr: 'Chargement' } })

const range = (count: number) => Array.from({ length: count }, (_, index) => index)

interface SkeletonProps {
  width?: CSSProperties['width']
  height?: CSSProperties['height']
  style?: CSSProperties
}

/** A grey placeholder for what is loading. */
export const Skeleton = ({ width, height, style }: SkeletonProps) => (
  <div className="skeleton" style={{ width, height, ...style }} />
)

function Placeholder({ className, children }: { className: string; children: ReactNode }) {
  const text = useTexts(TEXTS)
  return (
    <div className={className} role="status" aria-busy="true" aria-label={text.loading}>
      {children}
    </div>
  )
}

export const SkeletonStatCards = ({ count = 4 }) => (
  <Placeholder className="admin-skeleton-stats">
    {range(count).map((index) => (
      <div key={index} className="surface-flat admin-skeleton-stat">
        <Skeleton width={40} height={40} style={{ borderRadius: '50%' }} />
        <div>
          <Skeleton width="70%" height={22} />
          <Skeleton width="45%" height={12} />
        </div>
      </div>
    ))}
  </Placeholder>
)

export const SkeletonChartGrid = ({ count = 6, minWidth = 420, chartHeight = 220 }) => (
  <Placeholder className="admin-skeleton-charts">
    {range(count).map((index) => (
      <div key={index} className="surface-flat admin-skeleton-chart" style={{ flexBasis: minWidth }}>
        <Skeleton width="40%" height={16} />
        <Skeleton width="100%" height={chartHeight} />
      </div>
    ))}
  </Placeholder>
)

/** Different widths, like texts in a table. */
const barWidth = (row: number, column: number) => (column === 0 ? 80 : 60 + ((row + column) % 3) * 10)

export const SkeletonTable = ({ rows = 6, columns = 4 }) => (
  <Placeholder className="surface-flat admin-skeleton-table">
    <div>
      {range(columns).map((column) => (
        <Skeleton key={column} width="65%" height={12} />
      ))}
    </div>
    {range(rows).map((row) => (
      <div key={row}>
        {range(columns).map((column) => (
          <Skeleton key={column} width={`${barWidth(row, column)}%`} height={14} />
        ))}
      </div>
    ))}
  </Placeholder>
)
