import { levelOf } from './levels'
import './usageBar.css'

interface UsageBarProps {
  pct: number
  /** "warning", "critical", or anything else where all is well. */
  level: string | null | undefined
  /** Pixels. */
  height?: number
  /** Writes the figures above the bar; without it they stand elsewhere. */
  label?: string
  used?: number
  limit?: number
  unit?: string
}

/** How much of a limit is used. */
export function UsageBar({ pct, level, height = 8, label, used, limit, unit }: UsageBarProps) {
  return (
    <div className="usage-bar" data-level={levelOf(level)}>
      {label && (
        <p>
          <span>{label}</span>
          {used !== undefined && limit !== undefined && (
            <span>
              {used} / {limit} {unit} <strong>{pct}%</strong>
            </span>
          )}
        </p>
      )}
      <div className="usage-bar__track" style={{ height }} aria-hidden>
        <div style={{ width: `${Math.min(Math.max(pct, 0), 100)}%` }} />
      </div>
    </div>
  )
}
