import type { ReactNode } from 'react'
import { MetricCard } from '../../../ui/metricCard/MetricCard'
import { InfoTip } from '../../../ui/tooltip/InfoTip'
import '../layout/layout.css'
import { useSpokenResult } from './useSpokenResult'

export interface Figure {
  label: string
  tip?: ReactNode
  value: string
  /** Text after the value, such as "/mo". */
  unit?: string
  color?: string
  muted?: boolean
  /** Shown on a line of its own under the label. */
  aside?: ReactNode
}

const wordsOf = ({ label, value, unit = '' }: Figure) => `${label}: ${value}${unit}`

const FigureCard = ({ label, tip, aside, ...card }: Figure & { size?: 'supporting' }) => (
  <MetricCard
    {...card}
    label={
      <>
        {label}
        {/* Keeps the tooltip's icon on the line of the last word. */}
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

/** The main result of a calculator. Screen readers read it again when it has changed. */
export function MainFigure(figure: Figure) {
  useSpokenResult(wordsOf(figure))
  return <FigureCard {...figure} />
}

interface FiguresProps {
  figures: readonly Figure[]
  /** Wider cards, two beside each other. */
  columns?: 2
  /** Set it if there is no `MainFigure` above: screen readers then read the first figure when it has changed. */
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
