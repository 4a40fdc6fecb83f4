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
}

const wordsOf = ({ label, value, unit = '' }: Figure) => `${label}: ${value}${unit}`

interface MainFigureProps extends Figure {
  /** On a line of its own under the label. */
  aside?: string
}

/** What the calculator is for. A screen reader says it again when it has changed. */
export function MainFigure({ aside, ...figure }: MainFigureProps) {
  useSpokenResult(wordsOf(figure))
  const { label, tip, ...card } = figure
  return (
    <MetricCard
      {...card}
      label={
        <>
          {label} {tip && <InfoTip text={tip} />}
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
      {figures.map(({ label, tip, ...card }) => (
        <MetricCard
          key={label}
          size="supporting"
          {...card}
          label={
            <>
              {label} {tip && <InfoTip text={tip} />}
            </>
          }
        />
      ))}
    </div>
  )
}
