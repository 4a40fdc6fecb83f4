import { type CSSProperties, type KeyboardEvent, type Ref, useImperativeHandle, useRef } from 'react'
import {
  applyNumberEdit,
  caretFromRawCount,
  caretInPlainNumber,
  cleanPlainNumberText,
  groupDigits,
  localizeDecimalPoint,
  type TextRange,
} from '../../lib/numberEntry/numberEdit'
import { useLanguageOptional } from '../../state/language/LanguageProvider'
import '../fields/fields.css'
import { useFitText } from '../fittedText/useFitText'
import { ClearButton } from './ClearButton'
import { FieldUnitChip, type UnitToggle } from './FieldUnitChip'
import { goToNextField, preventDefaultHandler, selectOnFocus } from './fieldEvents'
import { leaveField, type ValidatedField } from './leaveField'
import { TEXTS } from './texts'
import { useNumberText } from './useNumberText'

export interface NumberFieldProps extends ValidatedField {
  ref?: Ref<HTMLInputElement>
  className?: string
  style?: CSSProperties
  placeholder?: string
  autoFocus?: boolean
  ariaLabel?: string
  clearable?: boolean
  unitToggle?: UnitToggle
  /** Language of the labels where there is no language provider. */
  fr?: boolean
  inputId?: string
  ariaInvalid?: boolean
  errorId?: string
  describedBy?: string
  compact?: boolean
  disabled?: boolean
  readOnly?: boolean
  suffix?: string
}

interface NumberInputProps extends NumberFieldProps {
  min?: number
  /** No grouping: years, counts. */
  plain?: boolean
  allowNegative?: boolean
  /** Enter calls it in place of going on to the next field. */
  onCommit?: () => void
  onCancel?: () => void
  enterKeyHint?: 'next' | 'done' | 'go' | 'enter'
}

/** An amount, shown as people write it and kept as plain digits with at most one dot. */
export function NumberInput(props: NumberInputProps) {
  const { value, className = 'tool-input', plain = false, allowNegative = false, unitToggle, suffix } = props
  const { compact = false, disabled = false, readOnly = false, clearable = false } = props
  const known = useLanguageOptional()?.language
  const language = known ?? 'en'
  const labels = TEXTS[known ?? (props.fr ? 'fr' : 'en')]
  const inputRef = useRef<HTMLInputElement>(null)
  const wrapperRef = useRef<HTMLDivElement>(null)
  useImperativeHandle(props.ref, () => inputRef.current as HTMLInputElement)

  const shown = plain ? localizeDecimalPoint(value, language) : groupDigits(value, language)
  const applyEdit = (text: string, caret: number, selectedBefore?: TextRange) => {
    if (plain) {
      const canonical = cleanPlainNumberText(text)
      return canonical === undefined ? undefined : { canonical, caret: caretInPlainNumber(text, caret) }
    }
    const edit = applyNumberEdit(shown, text, caret, language, allowNegative, selectedBefore)
    if (!edit) return undefined
    const { canonical, rawBefore } = edit
    return { canonical, caret: caretFromRawCount(groupDigits(canonical, language), rawBefore, language) }
  }
  const { textProps, change, onHistoryKey } = useNumberText(inputRef, props, shown, applyEdit)
  const fittedPx = useFitText(inputRef, shown, { disabled: compact })

  const onKeyDown = (event: KeyboardEvent<HTMLInputElement>) => {
    if (!readOnly && onHistoryKey(event)) return
    if (event.key === 'Enter') {
      if (!props.onCommit) goToNextField(event.currentTarget, event)
      else {
        event.preventDefault()
        props.onCommit()
      }
    } else if (event.key === 'Escape' && props.onCancel) {
      event.preventDefault()
      props.onCancel()
    }
  }

  const isWrapped = clearable || Boolean(suffix) || unitToggle !== undefined
  const look = [className, compact && 'number-input-compact', readOnly && 'is-readonly']
  const input = (
    <input
      {...textProps}
      ref={inputRef}
      type="text"
      id={props.inputId}
      className={isWrapped ? 'number-input-inner' : look.filter(Boolean).join(' ')}
      style={{ fontSize: fittedPx, ...props.style }}
      autoComplete="off"
      inputMode={plain ? 'numeric' : 'decimal'}
      enterKeyHint={props.enterKeyHint ?? 'next'}
      placeholder={props.placeholder}
      min={props.min}
      autoFocus={props.autoFocus}
      disabled={disabled}
      readOnly={readOnly}
      aria-label={props.ariaLabel}
      aria-disabled={disabled || undefined}
      aria-invalid={props.ariaInvalid || undefined}
      aria-describedby={[props.errorId, props.describedBy].filter(Boolean).join(' ') || undefined}
      onFocus={selectOnFocus}
      onBlur={() => {
        if (!readOnly) leaveField(props, shown, isWrapped ? wrapperRef : inputRef)
      }}
      onKeyDown={onKeyDown}
      onDragStart={preventDefaultHandler}
      onDrop={preventDefaultHandler}
    />
  )
  if (!isWrapped) return input
  const classes = ['number-input-clearable', ...look, clearable && 'has-clearable']
  return (
    <div ref={wrapperRef} className={classes.filter(Boolean).join(' ')}>
      {input}
      {clearable && !readOnly && (
        <ClearButton
          label={labels.clear}
          disabled={disabled}
          onClear={() => {
            change(props.defaultValue ?? '0')
            inputRef.current?.focus()
          }}
        />
      )}
      {suffix && !unitToggle && <span className="number-input-suffix">{suffix}</span>}
      {unitToggle && <FieldUnitChip unit={unitToggle} />}
    </div>
  )
}
