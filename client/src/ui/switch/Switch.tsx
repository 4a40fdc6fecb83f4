import { type Ref, useEffect, useEffectEvent, useId, useRef } from 'react'
import { haptic } from '../../services/hosts/haptics'
import './switch.css'

export const SWITCH_TICK_WINDOW_MS = 300

interface SwitchProps {
  checked: boolean
  onChange: (checked: boolean) => void
  label: string
  showLabel?: boolean
  disabled?: boolean
  describedBy?: string
  id?: string
  className?: string
  haptic?: boolean
  ref?: Ref<HTMLButtonElement>
}

export function Switch(props: SwitchProps) {
  const { checked, onChange, label, showLabel = false, disabled = false, className = '' } = props
  const ownId = useId()
  const id = props.id ?? `switch-${ownId}`
  const lastClickAt = useRef(Number.NEGATIVE_INFINITY)
  const lastChecked = useRef(checked)

  // The phone vibrates only when the person has pressed the switch, not when the value changes for another reason.
  const answerTouch = useEffectEvent(() => {
    const isOwn = performance.now() - lastClickAt.current < SWITCH_TICK_WINDOW_MS
    if (isOwn && props.haptic !== false) haptic(checked ? 'toggle-on' : 'toggle-off')
  })
  useEffect(() => {
    if (lastChecked.current === checked) return
    lastChecked.current = checked
    answerTouch()
  }, [checked])

  const button = (
    <button
      ref={props.ref}
      type="button"
      role="switch"
      id={id}
      className={`talvo-switch touch-target-self${showLabel || !className ? '' : ` ${className}`}`}
      aria-checked={checked}
      aria-describedby={props.describedBy}
      aria-label={showLabel ? undefined : label}
      disabled={disabled}
      onClick={() => {
        lastClickAt.current = performance.now()
        onChange(!checked)
      }}
    >
      <span className="talvo-switch__knob" aria-hidden />
    </button>
  )
  if (!showLabel) return button
  return (
    <span className={`talvo-switch-row${className ? ` ${className}` : ''}`}>
      {button}
      <label htmlFor={id} className="talvo-switch__label">
        {label}
      </label>
    </span>
  )
}
