import type { Ref } from 'react'
import { Pill } from '../../ui/pill/Pill'
import { Switch } from '../../ui/switch/Switch'

interface ConsentToggleRowProps {
  label: string
  description: string
  chipLabel?: string
  on?: boolean
  /** Without it there is nothing to choose. */
  onToggle?: (on: boolean) => void
  rowRef?: Ref<HTMLDivElement>
}

export function ConsentToggleRow({
  label,
  description,
  chipLabel,
  on = false,
  onToggle,
  rowRef,
}: ConsentToggleRowProps) {
  return (
    <div className="consent-row" ref={rowRef}>
      <div>
        <p className="consent-row__label">
          {label} {chipLabel && <Pill tone="neutral">{chipLabel}</Pill>}
        </p>
        <p className="consent-row__description">{description}</p>
      </div>
      {onToggle && <Switch label={label} checked={on} onChange={onToggle} />}
    </div>
  )
}
