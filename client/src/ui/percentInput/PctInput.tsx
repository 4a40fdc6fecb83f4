import type { KeyboardEvent } from 'react'
import { clamp } from '../../lib/clamp'
import '../fields/fields.css'
import { ClearButton } from '../numberInput/ClearButton'
import { FieldUnitChip } from '../numberInput/FieldUnitChip'
import type { NumberFieldProps } from '../numberInput/NumberInput'
import { plainNumber } from '../numberInput/numberFormats'
import { useNumberField } from '../numberInput/useNumberField'
import { useStepperHold } from './useStepperHold'

interface PctInputProps extends NumberFieldProps {
  min?: number
  max?: number
  step?: number
}

interface StepButtonProps {
  label: string
  sign: string
  disabled: boolean
  onStep: () => void
}

function StepButton({ label, sign, disabled, onStep }: StepButtonProps) {
  const holdProps = useStepperHold(onStep)
  return (
    <button
      {...holdProps}
      type="button"
      className="pct-step-btn"
      tabIndex={-1}
      aria-label={label}
      disabled={disabled}
    >
      {sign}
    </button>
  )
}

const RATE = plainNumber(true)

/** A rate or another small quantity, with steps by key and by button. */
export function PctInput(props: PctInputProps) {
  const { value, onChange, min = 0, max = 100, step = 0.5, suffix = '%', className, unitToggle } = props
  const { compact = false, disabled = false, readOnly = false, clearable = false } = props
  const number = Number.parseFloat(value) || 0
  const stepByKey = (event: KeyboardEvent) => {
    const size = event.shiftKey ? 10 * step : step
    const actions: Record<string, () => void> = {
      ArrowUp: () => stepBy(size),
      ArrowDown: () => stepBy(-size),
      PageUp: () => stepBy(10 * step),
      PageDown: () => stepBy(-10 * step),
      Home: () => change(String(min)),
      End: () => change(String(max)),
    }
    const act = !readOnly && Object.hasOwn(actions, event.key) ? actions[event.key] : undefined
    if (!act) return
    event.preventDefault()
    act()
  }
  const { inputProps, clearProps, change, labels, shown, wrapperRef } = useNumberField(props, RATE, {
    onKey: stepByKey,
    onLeave: () => {
      const typed = Number.parseFloat(value)
      if (Number.isFinite(typed)) onChange(String(clamp(typed, min, max)))
    },
  })
  // To the nearest millionth: 0.1 and 0.2 are 0.3.
  const stepBy = (amount: number) =>
    change(String(clamp(Math.round((number + amount) * 1e6) / 1e6, min, max)))

  const controls = !readOnly && (
    <>
      <span className="pct-steppers">
        <StepButton label={labels.increment} sign="▲" disabled={disabled} onStep={() => stepBy(step)} />
        <StepButton label={labels.decrement} sign="▼" disabled={disabled} onStep={() => stepBy(-step)} />
      </span>
      {clearable && <ClearButton {...clearProps} />}
    </>
  )
  const classes = [
    'tool-input',
    'pct-wrap',
    compact && 'pct-compact',
    clearable && 'has-clearable',
    unitToggle && 'pct-has-unit',
    readOnly && 'is-readonly',
    className !== 'tool-input' && className,
  ]
  return (
    <div ref={wrapperRef} className={classes.filter(Boolean).join(' ')} style={props.style}>
      <input
        {...inputProps}
        role="spinbutton"
        className="pct-stepper-input"
        inputMode="decimal"
        aria-valuemin={min}
        aria-valuemax={max}
        // Without them, an empty field has no value. With 0, it would be read as its lowest one, such as the year 1900.
        aria-valuenow={shown ? number : undefined}
        aria-valuetext={shown ? `${shown}${suffix}` : undefined}
        aria-readonly={readOnly || undefined}
      />
      {unitToggle ? (
        <span className="pct-trailing">
          {controls}
          <FieldUnitChip unit={unitToggle} />
        </span>
      ) : (
        <>
          {controls}
          <span className="pct-suffix">{suffix}</span>
        </>
      )}
    </div>
  )
}
