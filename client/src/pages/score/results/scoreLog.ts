import { API_BASE } from '../../../data/buildSettings'
import type { ScoreLogWire } from '../../../data/wire/score'
import type { HealthScoreResult } from '../../../engines/health/score'
import { suggestedGuides, firstVital } from './suggestions'

/**
 * Counts which guides are needed. It doesn't use the usual client, which would send who is asking. Nothing waits for
 * the answer, and no amount is sent.
 */
export function logScore(result: HealthScoreResult) {
  const vital = firstVital(result)
  const entry: ScoreLogWire = {
    weakest_vital: vital,
    composite_score: result.composite ?? 0,
    suggested_slugs: suggestedGuides(vital).map(({ slug }) => slug),
  }
  fetch(`${API_BASE}/score/log`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(entry),
  }).catch(() => {})
}
