import { memo, useDeferredValue } from 'react'
import { LazySection } from '../../blocks/errorBoundary/LazySection'
import { formatCurrency, formatPercent } from '../../lib/format'
import { onDemand } from '../../lib/onDemand'
import { useLanguage } from '../../state/language/LanguageProvider'
import { SliceMark } from '../../ui/chart/SliceMark'
import '../../ui/surface/surface.css'
import { TabSelector } from '../../ui/tabs/TabSelector'
import '../kit/layout/layout.css'
import { barsPieOptions, useBreakdownView } from '../kit/results/useBreakdownView'
import './netWorth.css'
import type { NetWorthPart } from './sides'

/** The height of the ring. */
const PLOT_PX = 220

/** Memoised, so that typing on one side doesn't draw the chart of the other again. */
const BreakdownPlot = memo(
  onDemand(async () => (await import('./BreakdownPlot')).BreakdownPlot),
  (before, now) => JSON.stringify(before) === JSON.stringify(now),
)

interface BreakdownProps {
  title: string
  chartLabel: string
  parts: readonly NetWorthPart[]
}

/** The parts of one side, as a chart and in figures. */
export function Breakdown({ title, chartLabel, parts }: BreakdownProps) {
  const { language } = useLanguage()
  const shown = parts.filter(({ value }) => value > 0)
  const total = shown.reduce((sum, { value }) => sum + value, 0)
  // The figures come first, the chart when typing leaves time for it.
  const drawn = useDeferredValue(shown)
  const [view, setView] = useBreakdownView(shown.length)
  if (shown.length === 0) return null
  return (
    <section className="surface-flat net-worth-breakdown">
      <div className="tool-chart-head">
        <h4>{title}</h4>
        <TabSelector
          size="sm"
          ariaLabel={chartLabel}
          value={view}
          onChange={setView}
          options={barsPieOptions(language)}
        />
      </div>
      <div className="net-worth-breakdown__parts">
        <LazySection heightPx={PLOT_PX}>
          <BreakdownPlot name={title} parts={drawn} isPie={view === 'default'} />
        </LazySection>
        <ul>
          {shown.map(({ id, name, value, color }, index) => (
            <li key={id}>
              <SliceMark color={color} index={index} />
              <span data-ph-mask="words">{name}</span>
              <span data-ph-mask="">{formatCurrency(value, language)}</span>
              <span data-ph-mask="">{formatPercent((value / total) * 100, language, 1)}</span>
            </li>
          ))}
        </ul>
      </div>
    </section>
  )
}
