import { ReferenceLine } from 'recharts'
import { accessibleTextColor } from '../../../ui/accessibleTextColor'
import { CHART_FONT } from '../../../ui/chart/theme'

export interface ChartMarker {
  /** A place on the axis: an age, a year. */
  at: number
  label: string
  color: string
}

/** A line across a chart at one place, named above the plot: the chart takes the margin "withTopLabel". */
export const PlaceMarker = ({ marker }: { marker: ChartMarker }) => (
  <ReferenceLine
    x={marker.at}
    stroke={marker.color}
    strokeDasharray="4 4"
    label={{
      value: marker.label,
      position: 'top',
      fill: accessibleTextColor(marker.color),
      fontSize: CHART_FONT.tickFontSize,
    }}
  />
)
