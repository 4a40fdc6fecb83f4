import { type PointerEvent, type ReactNode, useState } from 'react'
import { HAS_HOVER } from '../../ui/tooltip/device'
import './capgains.css'

export interface ReadoutLine {
  /** Elements with the same `data-line` belong to this line. */
  key: string
  label: string
  value: string
  tone: 'cost' | 'costs' | 'tax' | 'gain'
}

interface HoverReadoutProps {
  heading?: ReactNode
  lines: readonly ReadoutLine[]
  children: ReactNode
}

/** Shows the figures of a drawing while the pointer is over it, and marks the one that it points at. */
export function HoverReadout({ heading, lines, children }: HoverReadoutProps) {
  const [active, setActive] = useState<string | null>(null)
  const follow = ({ target }: PointerEvent) =>
    setActive((target as Element).closest<HTMLElement>('[data-line]')?.dataset.line ?? '')
  return (
    <div
      className="gain-readout-area"
      {...(HAS_HOVER && { onPointerOver: follow, onPointerLeave: () => setActive(null) })}
    >
      {children}
      {active !== null && (
        <div className="gain-readout" role="status">
          {heading}
          <dl>
            {lines.map(({ key, label, value, tone }) => (
              <div key={key} data-active={key === active}>
                <dt>
                  <i data-tone={tone} aria-hidden />
                  {label}
                </dt>
                <dd data-tone={tone}>{value}</dd>
              </div>
            ))}
          </dl>
        </div>
      )}
    </div>
  )
}
