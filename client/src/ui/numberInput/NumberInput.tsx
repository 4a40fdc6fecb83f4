import type { CSSProperties } from 'react'
import '../fields/fields.css'
import { ClearButton } from './ClearButton'
import { FieldUnitChip, type UnitToggle } from './FieldUnitChip'
import { groupedNumber, plainNumber } from './numberFormats'
import { type NumberFieldOptions, useNumberField } from './useNumberField'

export interface NumberFieldProps extends NumberFieldOptions {
  className?: string
  style?: CSSProperties
  clearable?: boolean
  unitToggle?: UnitToggle
  suffix?: string
}

interface NumberInputProps extends NumberFieldProps {
  min?: number
  /** Shows the digits without grouping, for years and counts. */
  plain?: boolean
  allowNegative?: boolean
  /** Called by Enter, which otherwise goes to the next field. */
  onCommit?: () => void
  onCancel?: () => void
  enterKeyHint?: 'next' | 'done' | 'go' | 'enter'
}

/** A field for an amount. It shows the amount as people write it, and stores plain digits with at most one dot. */
export function NumberInput(props: NumberInputProps) {
  const { className = 'tool-input', plain = false, allowNegative = false, onCancel } = props
  const { compact = false, readOnly = false, clearable = false, unitToggle, suffix } = props
  const format = plain ? plainNumber(false) : groupedNumber(allowNegative)
  const { inputProps, clearProps, wrapperRef } = useNumberField(props, format, {
    onEnter: props.onCommit,
    onKey: (event) => {
      if (event.key !== 'Escape' || !onCancel) return
      event.preventDefault()
      onCancel()
    },
  })

  const isWrapped = clearable || Boolean(suffix) || unitToggle !== undefined
  const look = [className, compact && 'number-input-compact', readOnly && 'is-readonly']
  const input = (
    <input
      {...inputProps}
      className={isWrapped ? 'number-input-inner' : look.filter(Boolean).join(' ')}
      style={{ ...inputProps.style, ...props.style }}
      inputMode={plain ? 'numeric' : 'decimal'}
      enterKeyHint={props.enterKeyHint ?? 'next'}
      min={props.min}
    />
  )
  if (!isWrapped) return input
  const classes = ['number-input-clearable', ...look, clearable && 'has-clearable']
  return (
    <div ref={wrapperRef} className={classes.filter(Boolean).join(' ')}>
      {input}
      {clearable && !readOnly && <ClearButton {...clearProps} />}
      {suffix && !unitToggle && <span className="number-input-suffix">{suffix}</span>}
      {unitToggle && <FieldUnitChip unit={unitToggle} />}
    </div>
  )
}
