import type { CSSProperties, ReactNode } from 'react'
import { accessibleTextColor } from '../accessibleTextColor'
import './pill.css'

export const PILL_TONE_COLORS = {
  neutral: 'var(--text-secondary)',
  warning: 'var(--color-warning)',
  success: 'var(--accent-green)',
  info: 'var(--accent-blue)',
  danger: 'var(--color-danger, #dc2626)',
} as const

export type PillTone = keyof typeof PILL_TONE_COLORS

export const PILL_TONE_BORDERS: Record<PillTone, string> = {
  ...PILL_TONE_COLORS,
  neutral: 'var(--card-border)',
}

interface PillProps {
  children: ReactNode
  tone?: PillTone
  variant?: 'outline' | 'filled'
  marginLeft?: number
  style?: CSSProperties
  ariaLabel?: string
}

/** A small label beside a name. */
export function Pill({
  children,
  tone = 'neutral',
  variant = 'outline',
  marginLeft = 8,
  style,
  ariaLabel,
}: PillProps) {
  const color = PILL_TONE_COLORS[tone]
  // The danger colour is only for surfaces. For text there is a readable variant.
  const textColor = tone === 'danger' ? 'var(--status-danger-text)' : accessibleTextColor(color)
  const look: CSSProperties =
    variant === 'filled'
      ? { background: `color-mix(in srgb, ${color} 14%, transparent)`, padding: '2px 7px' }
      : { border: `1px solid ${PILL_TONE_BORDERS[tone]}`, padding: '1px 6px' }
  return (
    <span
      className="talvo-pill"
      style={{ marginLeft, color: textColor, ...look, ...style }}
      aria-label={ariaLabel}
    >
      {children}
    </span>
  )
}
