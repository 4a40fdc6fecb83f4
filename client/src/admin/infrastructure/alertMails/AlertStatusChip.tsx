import { BellOff, type LucideIcon, TriangleAlert, Unplug } from 'lucide-react'
import { Pill, type PillTone } from '../../../ui/pill/Pill'

interface Look {
  label: string
  tone: PillTone
  icon?: LucideIcon
  /** Replaces the colour of the tone. */
  color?: string
}

const LOOKS: Record<string, Look> = {
  live: { label: 'Live', tone: 'success' },
  disabled: { label: 'Switched off', tone: 'neutral', icon: BellOff },
  no_row: { label: 'Cannot fire — no row', tone: 'warning', icon: TriangleAlert },
  orphan_row: {
    label: 'Controls nothing',
    tone: 'danger',
    icon: Unplug,
    color: 'var(--accent-pink-text)',
  },
}

/** Whether an alert reaches anybody. An unknown status is shown as the backend sent it. */
export function AlertStatusChip({ status }: { status: string }) {
  const look = Object.hasOwn(LOOKS, status) ? LOOKS[status] : undefined
  const { label, tone, icon: Icon, color }: Look = look ?? { label: status, tone: 'neutral' }
  return (
    <Pill
      tone={tone}
      variant="filled"
      marginLeft={0}
      style={{ display: 'inline-flex', alignItems: 'center', gap: 4, ...(color && { color }) }}
    >
      {Icon && <Icon size={12} style={{ flex: 'none' }} aria-hidden />}
      {label}
    </Pill>
  )
}
