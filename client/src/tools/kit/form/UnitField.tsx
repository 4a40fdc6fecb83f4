import { type CSSProperties, type ReactNode, type Ref, useId, useLayoutEffect, useRef } from 'react'
import { formatCurrency, formatNumber, formatPercent } from '../../../lib/format'
import { useLanguage } from '../../../state/language/LanguageProvider'
import '../../../ui/fields/cells.css'
import { FieldCell, FieldLine } from '../../../ui/fields/FieldCell'
import type { FieldRule, ValidationResult } from '../../../ui/fields/fieldRules'
import '../../../ui/fields/fields.css'
import { softWarningMessage } from '../../../ui/fields/validateField'
import { unitLabel } from '../../../ui/numberInput/FieldUnitChip'
import { NumberInput } from '../../../ui/numberInput/NumberInput'
import { PctInput } from '../../../ui/percentInput/PctInput'
import type { useUnitValue } from './useUnitValue'

const CHIP = '.field-unit-chip'

interface UnitFieldProps {
  ref?: Ref<HTMLInputElement>
  label: ReactNode
  tip?: string
  /** From `useUnitValue`. */
  unitValue: ReturnType<typeof useUnitValue>
  disabled?: boolean
  className?: string
  style?: CSSProperties
  /** In dollars another one than in percent. */
  validationRule?: FieldRule
  formState?: unknown
  onValidationResult?: (result: ValidationResult | undefined) => void
  inputId?: string
  ariaInvalid?: boolean
  errorId?: string
  autoFocus?: boolean
}

/** A field in dollars or in percent, whichever the person thinks in, with the other one said below. */
export function UnitField(props: UnitFieldProps) {
  const { label, tip, unitValue, disabled = false, className = 'tool-input', validationRule, inputId } = props
  const { unit, inputValue, pct, other, otherDisplay, onChange, onToggle } = unitValue
  const { t, language } = useLanguage()
  const hintId = useId()
  const cellRef = useRef<HTMLDivElement>(null)
  const returnsFocus = useRef(false)
  // The two units have inputs of their own: the chip that was pressed is gone, and its successor takes the focus.
  useLayoutEffect(() => {
    if (returnsFocus.current) cellRef.current?.querySelector<HTMLElement>(CHIP)?.focus()
    returnsFocus.current = false
  }, [unit])

  const hint = otherDisplay
    ? t('field.line.otherUnit', {
        value:
          other === 'amt'
            ? formatCurrency(Number(otherDisplay), language)
            : formatPercent(Number(otherDisplay), language, 2),
      })
    : unit === 'pct' && pct !== null
      ? t('field.line.noBasePrice', { pct: formatNumber(pct, language, 2) })
      : ''
  const note = softWarningMessage(inputValue, validationRule, language)
  const control = {
    value: inputValue,
    onChange,
    disabled,
    className,
    style: props.style,
    defaultValue: '',
    clearable: true,
    unitToggle: {
      label: unit === 'amt' ? '$' : '%',
      ariaLabel: unitLabel(t, unit),
      onToggle: () => {
        returnsFocus.current = cellRef.current?.querySelector(CHIP) === document.activeElement
        onToggle()
      },
    },
    validationRule,
    formState: props.formState,
    onValidationResult: props.onValidationResult,
    inputId,
    ariaInvalid: props.ariaInvalid,
    errorId: props.errorId,
    autoFocus: props.autoFocus,
    describedBy: hint || note ? hintId : undefined,
    ref: props.ref,
  }
  return (
    <div ref={cellRef} className="unit-field">
      <FieldCell
        label={label}
        tip={tip}
        htmlFor={inputId}
        hint={
          <FieldLine id={hintId} note={note}>
            {hint}
          </FieldLine>
        }
      >
        {unit === 'amt' ? <NumberInput {...control} /> : <PctInput {...control} />}
      </FieldCell>
    </div>
  )
}
