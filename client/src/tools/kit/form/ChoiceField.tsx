import type { ComponentProps, ReactNode } from 'react'
import { clamp } from '../../../lib/clamp'
import { parseNumberOr } from '../../../lib/parseNumberOr'
import { CheckboxField } from '../../../ui/fields/CheckboxField'
import { RangeField } from '../../../ui/range/RangeField'
import { CustomSelect } from '../../../ui/select/CustomSelect'
import { InfoTip } from '../../../ui/tooltip/InfoTip'
import { type CellProps, FormCell } from './FormCell'
import './form.css'
import type { ToolField } from './useToolForm'

interface ChoiceFieldProps<T extends string> extends CellProps {
  field: ToolField<T>
  /** `option` elements with the values that the field can have. */
  children: ReactNode
  /** Needed when the choices are wider than the field. */
  dropdownMinWidth?: number
}

/** One of a few choices, in a drop-down list. */
export const ChoiceField = <T extends string>({
  field,
  children,
  dropdownMinWidth,
  ...cell
}: ChoiceFieldProps<T>) => (
  <FormCell field={field} {...cell}>
    <CustomSelect
      value={field.value}
      onChange={(value) => field.onChange(value as T)}
      dropdownMinWidth={dropdownMinWidth}
    >
      {children}
    </CustomSelect>
  </FormCell>
)

interface SliderFieldProps
  extends Omit<ComponentProps<typeof RangeField>, 'value' | 'onChange' | 'children'> {
  field: ToolField
  tip?: ReactNode
}

/** A number that is easier to feel than to type: an age to start at, a share. Its text stays as it was until it is moved. */
export const SliderField = ({ field, tip, ...range }: SliderFieldProps) => (
  <RangeField
    {...range}
    value={clamp(parseNumberOr(field.value, parseNumberOr(field.initial, range.min)), range.min, range.max)}
    onChange={(value) => field.onChange(String(value))}
  >
    {tip && <InfoTip text={tip} focusable={false} />}
  </RangeField>
)

interface YesNoFieldProps {
  field: ToolField<boolean>
  label: ReactNode
  tip?: ReactNode
}

/** A checkbox. */
export const YesNoField = ({ field, label, tip }: YesNoFieldProps) => (
  <div className="yes-no-field">
    <CheckboxField checked={field.value} onChange={field.onChange}>
      {label}
    </CheckboxField>
    {tip && <InfoTip text={tip} focusable={false} />}
  </div>
)
