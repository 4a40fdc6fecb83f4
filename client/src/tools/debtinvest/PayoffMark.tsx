import { usePlotArea } from 'recharts'
import { accessibleTextColor } from '../../ui/accessibleTextColor'
import './debtinvest.css'

const WIDTH_PX = 130
const HEIGHT_PX = 18
const GAP_PX = 4

interface PayoffMarkProps {
  name: string
  color: string
  /** Marks that stand close to each other have lines of their own. */
  line: number
  /** Where the marked line is; the chart library gives it. */
  viewBox?: { x?: number; y?: number }
}

/** Says at a vertical line of a chart whose debts are gone there. */
export function PayoffMark({ name, color, line, viewBox: { x = 0, y = 0 } = {} }: PayoffMarkProps) {
  const plot = usePlotArea()
  const isLeft = plot !== undefined && x + WIDTH_PX > plot.x + plot.width
  return (
    <foreignObject
      x={isLeft ? x - WIDTH_PX - GAP_PX : x + GAP_PX}
      y={y + GAP_PX + line * HEIGHT_PX}
      width={WIDTH_PX}
      height={HEIGHT_PX}
      pointerEvents="none"
    >
      <div className="payoff-mark" data-left={isLeft} style={{ color: accessibleTextColor(color) }}>
        <span>✓ {name}</span>
      </div>
    </foreignObject>
  )
}
