import { useState } from 'react'
import type { FormFields, FormValues } from './fields'
import { otherUnit, type Unit, type UnitValue, unitFieldDisplay, unitValuePair } from './unitValue'
import type { ToolForm } from './useToolForm'

/**
 * A field of the form that can be seen in dollars and in percent. `names` are the two fields that keep its text and the
 * unit it was typed in. Which unit is shown isn't stored.
 */
export function useUnitValue<F extends FormFields>(
  form: ToolForm<F>,
  names: { value: keyof F; unit: keyof F },
  base: number | null,
) {
  const v = form.values[names.value] as string
  const u = form.values[names.unit] as Unit
  // After a restore or a reset, the value is shown in the unit in which it was typed.
  const [shown, setShown] = useState({ unit: u, typed: u, revision: form.revision })
  const isCurrent = shown.typed === u && shown.revision === form.revision
  const x: UnitValue = { v, u, show: isCurrent ? shown.unit : u }

  const write = (value: string, unit: Unit) =>
    form.change({ [names.value]: value, [names.unit]: unit } as unknown as Partial<FormValues<F>>)
  const other = otherUnit(x.show)
  return {
    x,
    unit: x.show,
    inputValue: x.show === u ? v : unitFieldDisplay(x, base),
    ...unitValuePair(x, base),
    other,
    otherDisplay: unitFieldDisplay({ ...x, show: other }, base),
    /** Typed digits are in the unit that is shown. */
    onChange: (text: string) => write(text, x.show),
    onToggle: () => setShown({ unit: other, typed: u, revision: form.revision }),
    setUnitValue: (next: UnitValue) => {
      write(next.v, next.u)
      setShown({ unit: next.show, typed: next.u, revision: form.revision })
    },
  }
}
