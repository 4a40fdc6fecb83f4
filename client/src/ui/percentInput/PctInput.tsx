import { type KeyboardEvent, useImperativeHandle, useRef } from 'react'
import { clamp } from '../../lib/clamp'
import {
  caretInPlainNumber,
  cleanPlainNumberText,
  localizeDecimalPoint,
} from '../../lib/numberEntry/numberEdit'
import { useLanguageOptional } from '../../state/language/LanguageProvider'
import '../fields/fields.css'
import { useFitText } from '../fittedText/useFitText'
import { ClearButton } from '../numberInput/ClearButton'
import { FieldUnitChip } from '../numberInput/FieldUnitChip'
import { goToNextField, preventDefaultHandler, selectOnFocus } from '../numberInput/fieldEvents'
import { leaveField } from '../numberInput/leaveField'
import type { NumberFieldProps } from '../numberInput/NumberInput'
import { TEXTS } from '../numberInput/texts'
import { useNumberText } from '../numberInput/useNumberText'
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

/** A rate or another small quantity, with steps by key and by button. */
export function PctInput(props: PctInputProps) {
  const { value, onChange, min = 0, max = 100, step = 0.5, suffix = '%', className, unitToggle } = props
  const { compact = false, disabled = false, readOnly = false, clearable = false } = props
  const known = useLanguageOptional()?.language
  const language = known ?? 'en'
  const labels = TEXTS[known ?? (props.fr ? 'fr' : 'en')]
  const inputRef = useRef<HTMLInputElement>(null)
  const wrapperRef = useRef<HTMLDivElement>(null)
  useImperativeHandle(props.ref, () => inputRef.current as HTMLInputElement)

  const number = Number.parseFloat(value) || 0
  const shown = localizeDecimalPoint(value, language)
  const applyEdit = (text: string, caret: number) => {
    const canonical = cleanPlainNumberText(text, { allowNegative: true })
    return canonical === undefined ? undefined : { canonical, caret: caretInPlainNumber(text, caret) }
  }
  const { textProps, change, onHistoryKey } = useNumberText(inputRef, props, shown, applyEdit)
  const fittedPx = useFitText(inputRef, shown, { disabled: compact })

  // To the nearest millionth: 0.1 and 0.2 are 0.3.
  const stepBy = (amount: number) =>
    change(String(clamp(Math.round((number + amount) * 1e6) / 1e6, min, max)))

  const onKeyDown = (event: KeyboardEvent<HTMLInputElement>) => {
    if (!readOnly && onHistoryKey(event)) return
    if (event.key === 'Enter') {
      event.preventDefault()
      goToNextField(event.currentTarget, event)
      return
    }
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

  const onBlur = () => {
    if (readOnly || leaveField(props, shown, wrapperRef)) return
    const typed = Number.parseFloat(value)
    if (Number.isFinite(typed)) onChange(String(clamp(typed, min, max)))
  }

  const controls = !readOnly && (
    <>
      <span className="pct-steppers">
        <StepButton label={labels.increment} sign="▲" disabled={disabled} onStep={() => stepBy(step)} />
        <StepButton label={labels.decrement} sign="▼" disabled={disabled} onStep={() => stepBy(-step)} />
      </span>
      {clearable && (
        <ClearButton
          label={labels.clear}
          disabled={disabled}
          onClear={() => {
            change(props.defaultValue ?? '0')
            inputRef.current?.focus()
          }}
        />
      )}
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
        {...textProps}
        ref={inputRef}
        type="text"
        role="spinbutton"
        id={props.inputId}
        className="pct-stepper-input"
        style={{ fontSize: fittedPx }}
        autoComplete="off"
        inputMode="decimal"
        placeholder={props.placeholder}
        autoFocus={props.autoFocus}
        disabled={disabled}
        readOnly={readOnly}
        aria-label={props.ariaLabel}
        aria-valuemin={min}
        aria-valuemax={max}
        aria-valuenow={number}
        aria-valuetext={`${shown}${suffix}`}
        aria-readonly={readOnly || undefined}
        aria-disabled={disabled || undefined}
        aria-invalid={props.ariaInvalid || undefined}
        aria-describedby={[props.errorId, props.describedBy].filter(Boolean).join(' ') || undefined}
        onFocus={selectOnFocus}
        onBlur={onBlur}
        onKeyDown={onKeyDown}
        onDragStart={preventDefaultHandler}
        onDrop={preventDefaultHandler}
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
