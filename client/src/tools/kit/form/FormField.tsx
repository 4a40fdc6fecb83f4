import type { ComponentProps } from 'react'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { NumberInput } from '../../../ui/numberInput/NumberInput'
import { PctInput } from '../../../ui/percentInput/PctInput'
import { yearUnit } from '../yearWords'
import { type CellProps, FormCell } from './FormCell'
import type { ToolField } from './useToolForm'

/** What the label takes, and what the control does: any of its own properties can be given too. */
type FieldProps<Control> = CellProps & { field: ToolField } & Partial<Omit<Control, keyof CellProps>>

function parts<P extends CellProps & { field: ToolField }>(props: P) {
  const { field, label, tip, hint, above, htmlFor, className, style, ...control } = props
  const cell = { field, label, tip, hint, above, htmlFor, className, style }
  const { value, onChange, initial } = field
  return { cell, control: { value, onChange, defaultValue: initial, clearable: true, ...control } }
}

/** An amount in dollars. */
export function MoneyField(props: FieldProps<ComponentProps<typeof NumberInput>>) {
  const { cell, control } = parts(props)
  return (
    <FormCell {...cell}>
      <NumberInput suffix="$" validationRule={{ type: 'currency', allowClamp: true }} {...control} />
    </FormCell>
  )
}

type SteppedProps = FieldProps<ComponentProps<typeof PctInput>>

/** A rate in percent. */
export function PercentField(props: SteppedProps) {
  const { cell, control } = parts(props)
  const { min, max } = props
  return (
    <FormCell {...cell}>
      <PctInput validationRule={{ type: 'percent-rate', min, max, allowClamp: true }} {...control} />
    </FormCell>
  )
}

type WholeProps = SteppedProps & { min: number; max: number }

function WholeNumberField({ type, ...props }: WholeProps & { type: 'years-count' | 'age' | 'year' }) {
  const { cell, control } = parts(props)
  const { min, max } = props
  return (
    <FormCell {...cell}>
      <PctInput step={1} validationRule={{ type, min, max, allowClamp: true }} {...control} />
    </FormCell>
  )
}

/** How many years something lasts. */
export const YearsField = (props: WholeProps) => (
  <WholeNumberField
    type="years-count"
    suffix={yearUnit(props.field.value, useLanguage().language)}
    {...props}
  />
)

export const AgeField = (props: WholeProps) => (
  <WholeNumberField type="age" suffix={yearUnit(props.field.value, useLanguage().language)} {...props} />
)

/** A year of the calendar. */
export const YearField = (props: WholeProps) => <WholeNumberField type="year" suffix="" {...props} />
