import './chart.css'
import type { Mark } from './frameContext'

/** The symbol of a series: a dot, or a piece of its line. For a hidden series it is faint or empty. */
export function SeriesMark({ color, mark, on = true }: { color?: string; mark: Mark; on?: boolean }) {
  if (mark.kind === 'line') {
    return (
      <svg width="16" height="8" aria-hidden="true" opacity={on ? 1 : 0.45}>
        <line x1="0" y1="4" x2="16" y2="4" stroke={color} strokeWidth="2" strokeDasharray={mark.dash} />
      </svg>
    )
  }
  return (
    <span
      className="chart-dot"
      style={on ? { background: color } : { boxShadow: `inset 0 0 0 1.5px ${color}` }}
      aria-hidden="true"
    />
  )
}
