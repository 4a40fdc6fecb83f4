import { useLayoutEffect, useRef } from 'react'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { unitLabel } from '../../../ui/numberInput/FieldUnitChip'
import { type NumberFieldProps, NumberInput } from '../../../ui/numberInput/NumberInput'
import { PctInput } from '../../../ui/percentInput/PctInput'
import type { useUnitValue } from './useUnitValue'

const CHIP = '.field-unit-chip'

export interface UnitInputProps extends Omit<NumberFieldProps, 'value' | 'onChange' | 'unitToggle'> {
  /** The result of `useUnitValue`. */
  unitValue: ReturnType<typeof useUnitValue>
}

/** The control of a value in dollars or in percent; `UnitField` is the one with a label. */
export function UnitInput({ unitValue, ...field }: UnitInputProps) {
  const { x, unit, inputValue, onChange, onToggle } = unitValue
  const { t } = useLanguage()
  const rootRef = useRef<HTMLDivElement>(null)
  const returnsFocus = useRef(false)
  // Each unit has an input of its own, so the unit button that was pressed is gone: the one in its place takes the
  // focus.
  useLayoutEffect(() => {
    if (returnsFocus.current) rootRef.current?.querySelector<HTMLElement>(CHIP)?.focus()
    returnsFocus.current = false
  }, [unit])

  const control = {
    defaultValue: '',
    clearable: true,
    ...field,
    value: inputValue,
    isConverted: unit !== x.u,
    onChange,
    unitToggle: {
      label: unit === 'amt' ? '$' : '%',
      ariaLabel: unitLabel(t, unit),
      onToggle: () => {
        const focused = document.activeElement
        returnsFocus.current = rootRef.current?.querySelector(CHIP) === focused
        // A typed figure is checked as when the field is left: its input is about to be replaced.
        if (focused instanceof HTMLInputElement && focused.value && rootRef.current?.contains(focused))
          focused.blur()
        onToggle()
      },
    },
  }
  return <div ref={rootRef}>{unit === 'amt' ? <NumberInput {...control} /> : <PctInput {...control} />}</div>
}
