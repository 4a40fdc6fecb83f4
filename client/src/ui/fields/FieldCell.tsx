import { type CSSProperties, type ReactNode, useId, useLayoutEffect, useRef } from 'react'
import { plainTextOf } from '../plainText'
import { InfoTip } from '../tooltip/InfoTip'
import './cells.css'

export const FIELD_CONTROL_SELECTOR = [
  'input:not([type="hidden"], [type="button"], [type="submit"], [type="checkbox"], [type="radio"])',
  'select',
  'textarea',
  '[role="combobox"]',
].join(', ')

const isNamed = (control: HTMLElement, ownLabel: HTMLLabelElement | null) =>
  control.hasAttribute('aria-label') ||
  control.hasAttribute('aria-labelledby') ||
  Array.from((control as HTMLInputElement).labels ?? []).some((label) => label !== ownLabel)

interface FieldCellProps {
  label: ReactNode
  /** Explains the field behind a small sign. */
  tip?: ReactNode
  /** Under the control; a `FieldLine` as a rule. */
  hint?: ReactNode
  /** Over the label: an offer, a short warning. */
  above?: ReactNode
  htmlFor?: string
  children: ReactNode
  className?: string
  style?: CSSProperties
}

/** A field with its label. Cells beside each other keep their labels, controls and hints in line. */
export function FieldCell({
  label,
  tip,
  hint,
  above,
  htmlFor,
  children,
  className = '',
  style,
}: FieldCellProps) {
  const id = `field-${useId().replaceAll(':', '')}`
  const labelRef = useRef<HTMLLabelElement>(null)
  const controlRef = useRef<HTMLDivElement>(null)
  const help = plainTextOf(tip)
  // After every drawing: the control may be another one. The label is written to directly, so that nothing is drawn
  // again for it.
  useLayoutEffect(() => {
    const control = controlRef.current?.querySelector<HTMLElement>(FIELD_CONTROL_SELECTOR)
    // Tab passes the sign by: whoever can't hover hears its words with the control.
    if (help) control?.setAttribute('aria-description', help)
    else control?.removeAttribute('aria-description')
    const label = labelRef.current
    if (htmlFor || !label) return
    if (control && !isNamed(control, label)) {
      control.id ||= id
      label.htmlFor = control.id
    } else label.removeAttribute('for')
  })
  return (
    <div className={`tool-field-cell ${className}`.trimEnd()} style={style}>
      <div className="tool-field-cell__above">{above}</div>
      <div className="tool-field-cell__label">
        <label ref={labelRef} className="tool-label" htmlFor={htmlFor}>
          {label}
        </label>
        {tip && <InfoTip text={tip} focusable={false} />}
      </div>
      <div ref={controlRef} className="tool-field-cell__control">
        {children}
      </div>
      <div className="tool-field-cell__hint" data-ph-mask="">
        {hint}
      </div>
    </div>
  )
}

interface FieldLineProps {
  id?: string
  /** Stands outside a cell. */
  standalone?: boolean
  /** A warning, on a line of its own. */
  note?: ReactNode
  children?: ReactNode
}

export const FieldLine = ({ id, standalone = false, note, children }: FieldLineProps) => (
  <div id={id} className={`field-line${standalone ? ' field-line--standalone' : ''}`}>
    {children}
    {note && <span className="field-line__note">{note}</span>}
  </div>
)
