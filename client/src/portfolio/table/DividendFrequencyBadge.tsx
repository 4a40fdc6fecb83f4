import { useTexts } from '../../state/language/useTexts'
import { accessibleTextColor } from '../../ui/accessibleTextColor'
import './table.css'
import { TEXTS } from './texts'

/** How often a holding pays, by the months in which it does. */
export function dividendFrequency(months: readonly number[] | undefined) {
  const count = months?.length ?? 0
  if (count === 0) return null
  if (count >= 12) return { label: 'monthly', color: 'var(--accent-blue)' } as const
  if (count >= 4) return { label: 'quarterly', color: 'var(--accent-green)' } as const
  if (count >= 2) return { label: 'semiAnnual', color: 'var(--color-warning)' } as const
  return { label: 'annual', color: 'var(--text-secondary)' } as const
}

export function DividendFrequencyBadge({ months }: { months: readonly number[] | undefined }) {
  const text = useTexts(TEXTS)
  const frequency = dividendFrequency(months)
  if (!frequency) return null
  const { label, color } = frequency
  return (
    <span
      className="holding-badge holding-badge--tint"
      style={{ '--tint': color, color: accessibleTextColor(color) }}
    >
      {text[label]}
    </span>
  )
}
