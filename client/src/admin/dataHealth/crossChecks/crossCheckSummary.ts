import type { CrossCheckWire } from '../../../data/wire/admin/dataSources'
import type { Language } from '../../../lib/language'
import { formatRefValue, formatSignedDelta } from './formatFigures'
import { TEXTS } from './texts'

export type CheckMark = 'success' | 'warning' | 'waiting'

export const isPlausibility = ({ type }: CrossCheckWire) => type === 'plausibility'

/** The outcome of a check in a few characters: "74,600 ≠ 73,200  (Δ +1,400)". */
export function crossCheckSummary(
  check: CrossCheckWire,
  language: Language,
): { mark: CheckMark; summary: string } {
  const text = TEXTS[language]
  const { status, detail, a, b, delta } = check
  if (status !== 'ok' && status !== 'diverged') return { mark: 'waiting', summary: text.noData }
  const mark = status === 'ok' ? 'success' : 'warning'
  if (isPlausibility(check)) return { mark, summary: detail || (status === 'ok' ? text.ok : text.failed) }
  const values = [a, b].map((side) => formatRefValue(side?.value))
  if (status === 'ok') return { mark, summary: values.join(' = ') }
  const difference = delta == null ? '' : `  (Δ ${formatSignedDelta(delta)})`
  return { mark, summary: values.join(' ≠ ') + difference }
}
