import { scoreColor, type VitalComponent } from '../../engines/health/score'
import { clamp } from '../../lib/clamp'
import './healthScore.css'

/**
 * Shows a measure on its scale, together with the range that planners commonly advise. The text around it says the
 * same.
 */
export function VitalBar({ component }: { component: VitalComponent }) {
  const { value, score, scaleMax, benchmarkLo, benchmarkHi } = component
  const place = (at: number) => `${clamp((at / scaleMax) * 100, 0, 100)}%`
  return (
    <div className="vital-bar" aria-hidden data-unknown={value === null}>
      <span
        className="vital-bar__band"
        style={{ left: place(benchmarkLo), width: place(benchmarkHi - benchmarkLo) }}
      />
      {value !== null && (
        <span className="vital-bar__mark" style={{ left: place(value), background: scoreColor(score) }} />
      )}
    </div>
  )
}
