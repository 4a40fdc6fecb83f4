import type { ReactNode } from 'react'
import { MetricCard } from '../../../ui/metricCard/MetricCard'
import { InfoTip } from '../../../ui/tooltip/InfoTip'
import '../layout/layout.css'
import { useSpokenResult } from './useSpokenResult'

export interface Figure {
  label: string
  tip?: ReactNode
  value: string
  /** After the value: "/mo". */
  unit?: string
  color?: string
  muted?: boolean
  /** On a line of its own under the label. */
  aside?: ReactNode
}

const wordsOf = ({ label, value, unit = '' }: Figure) => `${label}: ${value}${unit}`

const FigureCard = ({ label, tip, aside, ...card }: Figure & { size?: 'supporting' }) => (
  <MetricCard
    {...card}
    label={
      <>
        {label}
        {/* The sign never stands alone on the next line. */}
        {tip && (
          <span style={{ whiteSpace: 'nowrap' }}>
            {'\u00a0'}
            <InfoTip text={tip} />
          </span>
        )}
        {aside && (
          <>
            <br />
            {aside}
          </>
        )}
      </>
    }
  />
)

/** What the calculator is for. A screen reader says it again when it has changed. */
export function MainFigure(figure: Figure) {
  useSpokenResult(wordsOf(figure))
  return <FigureCard {...figure} />
}

interface FiguresProps {
  figures: readonly Figure[]
  /** Wider cards, two beside each other. */
  columns?: 2
  /** For figures that no `MainFigure` stands above: the first of them is said when it has changed. */
  isSpoken?: boolean
}

/** Key figures beside each other, each with its explanation. */
export function Figures({ figures, columns, isSpoken = false }: FiguresProps) {
  useSpokenResult(isSpoken && figures[0] ? wordsOf(figures[0]) : '')
  return (
    <div className="tool-metrics" data-columns={columns}>
      {figures.map((figure) => (
        <FigureCard key={figure.label} size="supporting" {...figure} />
      ))}
    </div>
  )
}
