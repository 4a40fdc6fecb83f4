import { useId } from 'react'
import { Pie, type PieSectorShapeProps, Sector } from 'recharts'
import { useColorblindCues } from '../../state/colorCues/ColorblindCuesProvider'
import { hatchPattern } from './cues'
import { RingCentreReadout, type Slice } from './RingCentreReadout'
import { RING_RADII } from './ringLayout'
import type { ChartEntrance } from './useChartEntrance'

const SLICE_GAP_DEGREES = 5
/** With many slices the gaps get smaller. Otherwise little would be left of the ring. */
const ALL_GAPS_DEGREES = 60
const ACTIVE_GROWTH_PX = 6

interface DonutRingProps {
  data: readonly Slice[]
  size: keyof typeof RING_RADII
  format: (value: number) => string
  draw: ChartEntrance
}

/** Parts of a whole, inside a `PieChart`. The slice under the pointer grows, and its name is shown in the middle. */
export function DonutRing({ data, size, format, draw }: DonutRingProps) {
  const { colorblindCues } = useColorblindCues()
  const id = `ring-hatch-${useId().replace(/[^\w-]/g, '')}`
  const { inner, outer } = RING_RADII[size]
  const total = data.reduce((sum, { value }) => sum + value, 0)

  const drawSlice = ({ index, isActive, outerRadius, ...sector }: PieSectorShapeProps) => (
    <Sector
      {...sector}
      outerRadius={isActive ? Number(outerRadius) + ACTIVE_GROWTH_PX : outerRadius}
      fill={colorblindCues ? `url(#${id}-${index})` : data[index]?.color}
    />
  )
  return (
    <>
      {colorblindCues && (
        <defs>{data.map(({ color }, index) => hatchPattern(`${id}-${index}`, color, index))}</defs>
      )}
      <Pie
        data={[...data]}
        dataKey="value"
        nameKey="name"
        innerRadius={inner}
        outerRadius={outer}
        stroke="none"
        paddingAngle={data.length > 1 ? Math.min(SLICE_GAP_DEGREES, ALL_GAPS_DEGREES / data.length) : 0}
        // Clockwise from the top, like the order of the legend.
        startAngle={90}
        endAngle={-270}
        rootTabIndex={-1}
        isAnimationActive={draw.active}
        {...draw.timing}
        shape={drawSlice}
      />
      <RingCentreReadout inner={inner} format={format} total={total} />
    </>
  )
}
