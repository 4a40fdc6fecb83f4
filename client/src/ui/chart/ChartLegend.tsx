import { type ComponentProps, useEffect } from 'react'
import { Legend, type LegendPayload } from 'recharts'
import './chart.css'
import { type Mark, type Readout, useChartFrame } from './frameContext'
import { legendEntryMark } from './marks'
import { SeriesMark } from './SeriesMark'
import { useReadoutLayout } from './useReadoutLayout'
import type { SeriesToggle } from './useSeriesToggle'

interface LegendItem {
  /** The key of the series. Slices may share one, so lists must use the position instead. */
  key: string
  name: string
  color?: string
  mark: Mark
}

interface LegendContentProps {
  payload?: readonly LegendPayload[]
  toggle?: SeriesToggle
  slices?: boolean
}

function itemsOf(payload: readonly LegendPayload[], slices: boolean): LegendItem[] {
  return payload
    .filter(({ type, dataKey, value }) => type !== 'none' && (slices ? value : dataKey) !== undefined)
    .map((entry) => {
      const own = slices ? (entry.payload as { color?: string } | undefined)?.color : undefined
      return {
        key: slices ? `slice:${entry.value}` : String(entry.dataKey as string),
        name: entry.value ?? '',
        color: own ?? entry.color,
        mark: legendEntryMark(entry),
      }
    })
}

function Item({ item, toggle }: { item: LegendItem; toggle?: SeriesToggle }) {
  const on = !toggle?.isHidden(item.key)
  const content = (
    <>
      <span className="chart-mark-slot">
        <SeriesMark color={item.color} mark={item.mark} on={on} />
      </span>
      <span className="chart-legend__name">{item.name}</span>
    </>
  )
  if (!toggle) {
    return (
      <span className="chart-legend__item" data-chart-legend-key="">
        {content}
      </span>
    )
  }
  return (
    <button
      type="button"
      className="chart-legend__item"
      data-keeps-colors
      aria-pressed={on}
      onClick={() => toggle.toggle(item.key)}
    >
      {content}
    </button>
  )
}

const Amount = ({ readout, item }: { readout: Readout | null; item: LegendItem }) => (
  <span className="chart-readout__amount" data-chart-readout-amount="" data-ph-mask="">
    {readout?.amounts.get(item.key) ?? '\u00a0'}
  </span>
)

function ReadoutGrid({ items, toggle }: { items: LegendItem[]; toggle?: SeriesToggle }) {
  const readout = useChartFrame()?.readout ?? null
  const names = items.map(({ name }) => name)
  const { gridRef, measureRef, oneLine } = useReadoutLayout(names)
  return (
    <div ref={gridRef} className="chart-readout" data-chart-readout="">
      <p className="chart-readout__heading" data-chart-readout-heading="">
        {readout?.heading ?? '\u00a0'}
      </p>
      {items.map((item, place) => (
        <div key={place} className="chart-readout__cell" data-chart-readout-cell="" data-one-line={oneLine}>
          <Item item={item} toggle={toggle} />
          <Amount readout={readout} item={item} />
        </div>
      ))}
      <div ref={measureRef} className="chart-readout__measure" aria-hidden="true">
        {names.map((name, place) => (
          <span key={place}>{name}</span>
        ))}
        <span className="chart-readout__amount" />
      </div>
    </div>
  )
}

function LegendContent({ payload = [], toggle, slices = false }: LegendContentProps) {
  const frame = useChartFrame()
  const publishMarks = frame?.publishMarks
  useEffect(() => {
    publishMarks?.(
      new Map(
        payload
          .filter(({ dataKey }) => dataKey !== undefined)
          .map((entry) => [String(entry.dataKey as string), legendEntryMark(entry)]),
      ),
    )
  }, [payload, publishMarks])

  const items = itemsOf(payload, slices)
  const isHidden = frame?.a11y === 'hidden'
  if (isHidden && toggle) return null
  const [only] = items
  if (!slices && items.length < 2) {
    if (!frame?.readoutMode || !only) return null
    return (
      <p
        className="chart-readout chart-readout--single"
        data-chart-readout=""
        aria-hidden={isHidden || undefined}
      >
        <span data-chart-readout-heading="">{frame.readout?.heading ?? '\u00a0'}</span>
        <Amount readout={frame.readout} item={only} />
      </p>
    )
  }
  return (
    <div role={toggle ? 'group' : undefined} aria-hidden={isHidden || undefined}>
      {frame?.readoutMode ? (
        <ReadoutGrid items={items} toggle={toggle} />
      ) : (
        <div className="chart-legend">
          {items.map((item, place) => (
            <Item key={place} item={item} toggle={toggle} />
          ))}
        </div>
      )}
    </div>
  )
}

interface ChartLegendProps extends Omit<ComponentProps<typeof Legend>, 'content' | 'ref'> {
  /** Lets people hide and show series. */
  toggle?: SeriesToggle
  /** For ring charts: one entry for each slice. */
  slices?: boolean
}

/** Put it inside a chart. It is drawn below the chart. */
export function ChartLegend({ toggle, slices, ...options }: ChartLegendProps) {
  const frame = useChartFrame()
  if (frame && !frame.legendSlot) return null
  return (
    <Legend
      itemSorter={null}
      {...options}
      portal={frame?.legendSlot}
      // An element, not a function: the library would take a function for a new component at every drawing.
      content={<LegendContent toggle={toggle} slices={slices} />}
    />
  )
}
