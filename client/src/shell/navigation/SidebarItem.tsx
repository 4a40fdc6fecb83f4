import type { LucideIcon } from 'lucide-react'
import type { ReactNode } from 'react'
import './sidebar.css'

/** The text beside the icon while the sidebar is open. */
export const SidebarLabel = ({ delayMs, children }: { delayMs: number; children: ReactNode }) => (
  <span className="sidebar__label" style={{ '--appears-after': `${delayMs}ms` }}>
    {children}
  </span>
)

interface SidebarItemProps {
  Icon: LucideIcon
  label: string
  isOpen: boolean
  delayMs: number
  isCurrent?: boolean
  onPress: () => void
}

export const SidebarItem = ({ Icon, label, isOpen, delayMs, isCurrent, onPress }: SidebarItemProps) => (
  <button
    type="button"
    className="sidebar__item"
    aria-label={label}
    aria-current={isCurrent ? 'page' : undefined}
    title={isOpen ? undefined : label}
    onClick={onPress}
  >
    <Icon size={18} aria-hidden />
    <SidebarLabel delayMs={delayMs}>{label}</SidebarLabel>
  </button>
)
