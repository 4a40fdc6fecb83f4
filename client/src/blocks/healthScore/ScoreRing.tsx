import { scoreColor } from '../../engines/health/score'
import { MISSING } from '../../lib/format'
import { accessibleTextColor } from '../../ui/accessibleTextColor'
import './healthScore.css'

const SIZE_PX = 180
const STROKE_PX = 14

interface ScoreRingProps {
  /** From 0 to 100; null without a score. */
  score: number | null
  /** Says what the score is about. */
  label: string
  transitionMs?: number
}

const Ring = ({ className }: { className: string }) => (
  <circle
    className={className}
    cx={SIZE_PX / 2}
    cy={SIZE_PX / 2}
    r={(SIZE_PX - STROKE_PX) / 2}
    strokeWidth={STROKE_PX}
    pathLength={100}
  />
)

/** A score out of 100, as a ring that fills clockwise from the top. */
export function ScoreRing({ score, label, transitionMs = 600 }: ScoreRingProps) {
  const color = score === null ? 'var(--accent-blue)' : scoreColor(score)
  return (
    <div
      className="score-ring"
      role="img"
      aria-label={`${label} ${score ?? MISSING} / 100`}
      data-ph-mask=""
      // An empty ring isn't drawn, because its round ends would leave a dot.
      data-empty={!score}
      style={{ '--score': score ?? 0, '--score-color': color, '--score-ms': `${transitionMs}ms` }}
    >
      <svg viewBox={`0 0 ${SIZE_PX} ${SIZE_PX}`} aria-hidden>
        <Ring className="score-ring__track" />
        <Ring className="score-ring__filled" />
      </svg>
      <span>
        <strong style={{ color: score === null ? undefined : accessibleTextColor(color) }}>
          {score ?? MISSING}
        </strong>
        <small>/ 100</small>
      </span>
    </div>
  )
}
