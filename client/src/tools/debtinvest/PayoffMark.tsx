import { usePlotArea } from 'recharts'
import { accessibleTextColor } from '../../ui/accessibleTextColor'
import './debtinvest.css'

const WIDTH_PX = 130
const HEIGHT_PX = 18
const GAP_PX = 4

interface PayoffMarkProps {
  name: string
  color: string
  /** The line of text that this label stands on: labels that are close to each other need different ones. */
  line: number
  /** The position of the marked line, which the chart library passes. */
  viewBox?: { x?: number; y?: number }
}

/** The label of a vertical line in the chart, where a plan's debts are paid off. */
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
