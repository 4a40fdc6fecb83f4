import { ChevronDown } from 'lucide-react'
import type { ReactNode, Ref } from 'react'
import '../surface/surface.css'
import './collapsible.css'

interface PanelPillProps {
  icon: ReactNode
  label: string
  title?: string
  onOpen: () => void
  ref?: Ref<HTMLButtonElement>
}

/** The one-line form of a closed panel. A press opens the panel. */
export const PanelPill = ({ icon, label, title, onOpen, ref }: PanelPillProps) => (
  <button
    ref={ref}
    type="button"
    className="surface-flat panel-pill"
    title={title}
    aria-expanded={false}
    onClick={onOpen}
  >
    {icon}
    <span>{label}</span>
    <ChevronDown size={18} aria-hidden />
  </button>
)
