import {
  cloneElement,
  memo,
  type ReactElement,
  useCallback,
  useDeferredValue,
  useMemo,
  useState,
} from 'react'
import { ResponsiveContainer } from 'recharts'
import { useLanguage } from '../../state/language/LanguageProvider'
import { ChartBox, type ChartBoxProps } from './ChartBox'
import { FigureTable, type Figures } from './FigureTable'
import {
  type ChartA11y,
  ChartFrameContext,
  type ChartFrameContextValue,
  type Marks,
  type Readout,
  sameMarks,
  sameReadout,
} from './frameContext'
import { type ChartProps, readFigures, seriesKeys } from './readFigures'

interface ChartFrameProps extends ChartBoxProps {
  children: ReactElement
  /** A table for anyone who can't see the chart, when it can say more than the one made from the drawing. */
  figures?: Figures
}

function useFrameState(a11y: ChartA11y, dataCount: number) {
  const [legendSlot, setLegendSlot] = useState<HTMLElement | null>(null)
  const [marks, setMarks] = useState<Marks>(new Map())
  const [readoutMode, setReadoutMode] = useState(false)
  const [readout, setReadout] = useState<Readout | null>(null)
  const [ringCard, setRingCard] = useState<boolean | null>(null)
  // The tooltip calls this after every move of the pointer. Equal values must not cause a new drawing.
  const publishMarks = useCallback(
    (next: Marks) => setMarks((current) => (sameMarks(current, next) ? current : next)),
    [],
  )
  const publishReadout = useCallback(
    (next: Readout | null) => setReadout((current) => (sameReadout(current, next) ? current : next)),
    [],
  )
  const value = useMemo<ChartFrameContextValue>(
    () => ({
      a11y,
      legendSlot,
      dataCount,
      marks,
      publishMarks,
      readoutMode,
      setReadoutMode,
      readout,
      publishReadout,
      ringCard,
      setRingCard,
    }),
    [a11y, legendSlot, dataCount, marks, publishMarks, readoutMode, readout, publishReadout, ringCard],
  )
  return { value, setLegendSlot }
}

interface FiguresProps {
  chart: ReactElement<ChartProps>
  name: string
}

const ChartFigures = memo(function ChartFigures({ chart, name }: FiguresProps) {
  const { language } = useLanguage()
  // Deferred until the chart is drawn, so that the table doesn't slow down typing.
  const shown = useDeferredValue(chart, null)
  const figures = useMemo(() => shown && readFigures(shown, language), [shown, language])
  return figures && <FigureTable name={name} {...figures} />
})

/** Gives a chart its size, its name, a place for its legend, and a table for anyone who can't see it. */
export function ChartFrame({ children, figures, ...box }: ChartFrameProps) {
  const { a11y, name } = box
  const chart = children as ReactElement<ChartProps>
  const { value, setLegendSlot } = useFrameState(a11y, chart.props.data?.length ?? 0)
  // Kept as the same element, so that values from the tooltip don't draw the whole chart again.
  const drawnChart = useMemo(
    () => (
      <ResponsiveContainer width="100%" height="100%">
        {cloneElement(chart as ReactElement<ChartProps & Record<string, unknown>>, {
          // A new key for other series, because the library remembers series by their position.
          key: `${chart.key ?? ''}\n${seriesKeys(chart).join('\n')}`,
          accessibilityLayer: a11y === 'default',
          'aria-label': a11y === 'default' ? name : undefined,
        })}
      </ResponsiveContainer>
    ),
    [chart, a11y, name],
  )
  return (
    <ChartFrameContext value={value}>
      <ChartBox
        {...box}
        below={
          <>
            <div ref={setLegendSlot} data-chart-legend-slot="" />
            {figures ? (
              <FigureTable name={name} {...figures} />
            ) : (
              a11y === 'default' && <ChartFigures chart={chart} name={name} />
            )}
          </>
        }
      >
        {drawnChart}
      </ChartBox>
    </ChartFrameContext>
  )
}
