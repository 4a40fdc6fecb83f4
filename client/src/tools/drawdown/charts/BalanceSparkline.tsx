import type { DrawdownScheduleRow } from '../../../engines/retirement/drawdown/types'
import './charts.css'
import { DRAWDOWN_SOURCE_COLORS } from './series'

/** From the bottom up. */
const LAYERS = [
  { account: 'nonReg', color: DRAWDOWN_SOURCE_COLORS.nonReg },
  { account: 'rrsp', color: DRAWDOWN_SOURCE_COLORS.rrif },
  { account: 'tfsa', color: DRAWDOWN_SOURCE_COLORS.tfsa },
] as const

interface BalanceSparklineProps {
  schedule: readonly DrawdownScheduleRow[]
  /** The amount at the top of the drawing, in dollars. Sparklines beside each other have the same one. */
  sharedYMax: number
}

/** A small drawing of the balances over the years. Its figures stand beside it, and it needs no chart library. */
export function BalanceSparkline({ schedule, sharedYMax }: BalanceSparklineProps) {
  const width = Math.max(1, schedule.length - 1)
  const base = schedule.map(() => 0)
  const layers = LAYERS.map(({ account, color }) => {
    const bottom = [...base]
    schedule.forEach(({ endBalance }, x) => {
      base[x] = (base[x] ?? 0) + endBalance[account] / sharedYMax
    })
    const line = (heights: readonly number[]) => heights.map((height, x) => `${x},${(1 - height).toFixed(4)}`)
    return { account, color, points: [...line(base), ...line(bottom).reverse()].join(' ') }
  })
  return (
    <svg className="balance-sparkline" viewBox={`0 0 ${width} 1`} preserveAspectRatio="none" aria-hidden>
      {layers.map(({ account, color, points }) => (
        <polygon
          key={account}
          points={points}
          fill={color}
          fillOpacity={0.55}
          stroke={color}
          vectorEffect="non-scaling-stroke"
        />
      ))}
    </svg>
  )
}
