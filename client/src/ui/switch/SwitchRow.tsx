import { type ReactNode, type Ref, useId } from 'react'
import { Pill } from '../pill/Pill'
import { Switch } from './Switch'
import './switchRow.css'

interface SwitchRowProps {
  label: string
  description?: ReactNode
  /** An accessible name for the switch, if the label isn't clear enough. */
  switchLabel?: string
  chipLabel?: string
  on?: boolean
  /** Without it, the switch can't be changed. */
  onToggle?: (on: boolean) => void
  disabled?: boolean
  /** False if the caller makes the phone vibrate itself. */
  haptic?: boolean
  /** Shown beside the switch. */
  status?: ReactNode
  rowRef?: Ref<HTMLDivElement>
  switchRef?: Ref<HTMLButtonElement>
}

/** A setting that can be switched on or off, with an explanation. */
export function SwitchRow(props: SwitchRowProps) {
  const { label, description, chipLabel, on = false, onToggle, disabled, status, rowRef } = props
  const descriptionId = useId()
  return (
    <div className="switch-row" ref={rowRef}>
      <div>
        <p className="switch-row__label">
          {label} {chipLabel && <Pill tone="neutral">{chipLabel}</Pill>}
        </p>
        {description && (
          <p id={descriptionId} className="switch-row__description">
            {description}
          </p>
        )}
      </div>
      {status}
      {onToggle && (
        <Switch
          ref={props.switchRef}
          label={props.switchLabel ?? label}
          checked={on}
          onChange={onToggle}
          disabled={disabled}
          haptic={props.haptic}
          describedBy={description ? descriptionId : undefined}
        />
      )}
    </div>
  )
}
