import { type ReactNode, useId } from 'react'
import './range.css'
import { computeTicks } from './ticks'

interface RangeFieldProps {
  label: ReactNode
  value: number
  onChange: (value: number) => void
  min: number
  max: number
  step?: number
  format?: (value: number) => string
  /** The number of labels, including those at both ends. */
  tickCount?: number
  /** Shown to the right of the label, such as a switch for the unit. */
  children?: ReactNode
  showValue?: boolean
  /** Whether the value is an amount of money, which recordings must not show. */
  maskValue?: boolean
  hint?: string
  disabled?: boolean
  ariaLabel?: string
  id?: string
  className?: string
}

export function RangeField(props: RangeFieldProps) {
  const { label, value, onChange, min, max, step = 1, format = String, tickCount = 3, children, hint } = props
  const ownId = useId()
  const id = props.id ?? `range-${ownId}`
  const mask = props.maskValue ? { 'data-ph-mask': '' } : {}
  const ticks = computeTicks(min, max, tickCount, step)
  return (
    <div className={['talvo-range-field', props.className].filter(Boolean).join(' ')}>
      <div className="talvo-range-field__head">
        <label htmlFor={id} className="talvo-range-field__label">
          {label}{' '}
          {props.showValue !== false && (
            <strong className="talvo-range-field__value" {...mask}>
              {format(value)}
            </strong>
          )}
        </label>
        {children && <div className="talvo-range-field__slot">{children}</div>}
      </div>
      <input
        type="range"
        id={id}
        className="talvo-range-field__input"
        min={min}
        max={max}
        step={step}
        value={value}
        disabled={props.disabled}
        aria-label={props.ariaLabel ?? (typeof label === 'string' ? label : undefined)}
        aria-valuetext={format(value)}
        aria-describedby={hint ? `${id}-hint` : undefined}
        onChange={(event) => onChange(Number(event.target.value))}
      />
      {ticks.length > 0 && (
        <div className="talvo-range-field__ticks" aria-hidden {...mask}>
          {ticks.map((tick) => (
            <span key={tick}>{format(tick)}</span>
          ))}
        </div>
      )}
      {hint && (
        <p id={`${id}-hint`} className="talvo-range-field__hint">
          {hint}
        </p>
      )}
    </div>
  )
}
