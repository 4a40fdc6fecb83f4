import { Info } from 'lucide-react'
import type { ReactNode } from 'react'
import { Tooltip } from './Tooltip'
import './tooltip.css'

/** The small information icon after a label. */
export const InfoTip = ({ text, focusable }: { text: ReactNode; focusable?: boolean }) => (
  <Tooltip content={text} focusable={focusable}>
    <Info size={11} className="talvo-info-tip" aria-hidden />
  </Tooltip>
)
