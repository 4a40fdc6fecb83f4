import { type ComponentProps, useEffect, useEffectEvent } from 'react'
import { FieldCell } from '../../../ui/fields/FieldCell'
import { useImportFlash } from './useImportFlash'
import type { ToolField } from './useToolForm'

export type CellProps = Omit<ComponentProps<typeof FieldCell>, 'children'>

/** A field of a form with its label. It is highlighted for a moment when the person accepts a suggested value. */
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
