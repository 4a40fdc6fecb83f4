import { type ReactNode, useId } from 'react'
import { formatCurrency, formatNumber, formatPercent } from '../../../lib/format'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { FieldCell, FieldLine } from '../../../ui/fields/FieldCell'
import { softWarningMessage } from '../../../ui/fields/validateField'
import { UnitInput, type UnitInputProps } from './UnitInput'

interface UnitFieldProps extends Omit<UnitInputProps, 'describedBy'> {
  label: ReactNode
  tip?: string
}

/** A field in dollars or in percent, as the person prefers. The value in the other unit is shown below. */
export function UnitField({ label, tip, ...input }: UnitFieldProps) {
  const { unit, inputValue, pct, other, otherDisplay } = input.unitValue
  const { t, language } = useLanguage()
  const hintId = useId()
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
  const note = softWarningMessage(inputValue, input.validationRule, language)
  return (
    <FieldCell
      label={label}
      tip={tip}
      htmlFor={input.inputId}
      hint={
        <FieldLine id={hintId} note={note}>
          {hint}
        </FieldLine>
      }
    >
      <UnitInput {...input} describedBy={hint || note ? hintId : undefined} />
    </FieldCell>
  )
}
