import { type ComponentProps, useEffect, useEffectEvent } from 'react'
import { FieldCell } from '../../../ui/fields/FieldCell'
import { NumberInput } from '../../../ui/numberInput/NumberInput'
import { PctInput } from '../../../ui/percentInput/PctInput'
import { useImportFlash } from './useImportFlash'
import type { ToolField } from './useToolForm'

type CellProps = Omit<ComponentProps<typeof FieldCell>, 'children'>

/** A field of a form with its label. It lights up when it takes an offered value over. */
export function FormCell({
  field: { taken },
  children,
  ...cell
}: ComponentProps<typeof FieldCell> & { field: Pick<ToolField, 'taken'> }) {
  const { ref, triggerImport } = useImportFlash()
  const flash = useEffectEvent(triggerImport)
  useEffect(() => {
    if (taken) flash()
  }, [taken])
  return (
    <FieldCell {...cell}>
      <div ref={ref}>{children}</div>
    </FieldCell>
  )
}

/** An amount in dollars, which may stay empty. */
export const MoneyField = ({ field, ...cell }: CellProps & { field: ToolField }) => (
  <FormCell field={field} {...cell}>
    <NumberInput
      value={field.value}
      onChange={field.onChange}
      suffix="$"
      clearable
      defaultValue=""
      validationRule={{ type: 'currency', allowClamp: true }}
    />
  </FormCell>
)

/** A rate in percent, which goes back to its default when it is emptied. */
export const PercentField = ({
  field,
  defaultValue,
  ...cell
}: CellProps & { field: ToolField; defaultValue: string }) => (
  <FormCell field={field} {...cell}>
    <PctInput
      value={field.value}
      onChange={field.onChange}
      clearable
      defaultValue={defaultValue}
      validationRule={{ type: 'percent-rate', allowClamp: true }}
    />
  </FormCell>
)
