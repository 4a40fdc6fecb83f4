import type { LucideIcon } from 'lucide-react'
import './healthChip.css'

interface HealthChipProps {
  icon?: LucideIcon
  /** The loud ones are for what an operator has to look at. */
  tone?: 'quiet' | 'orange' | 'pink'
  children: string
}

export const HealthChip = ({ icon: Icon, tone = 'quiet', children }: HealthChipProps) => (
  <span className="health-chip" data-tone={tone}>
    {Icon && <Icon size={12} aria-hidden />}
    {children}
  </span>
)
