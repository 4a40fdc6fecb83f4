import { type ReactNode, useRef, useState } from 'react'
import { useSizeChanges } from '../../lib/elementSize'
import './dashboard.css'

/** The column beside the holdings. The style sheet needs its height to keep it in view. */
export function SideColumn({ children }: { children: ReactNode }) {
  const ref = useRef<HTMLElement>(null)
  const [height, setHeight] = useState(0)
  useSizeChanges(ref, () => setHeight(ref.current?.offsetHeight ?? 0))
  return (
    <aside ref={ref} className="dashboard__side" style={{ '--side-height': `${height}px` }}>
      {children}
    </aside>
  )
}
