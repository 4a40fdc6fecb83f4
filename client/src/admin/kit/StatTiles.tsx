import type { LucideIcon } from 'lucide-react'
import type { ReactNode } from 'react'
import { MISSING } from '../../lib/format'
import '../../ui/surface/surface.css'
import './statTiles.css'

interface Stat {
  label: string
  /** Missing if it is unknown. */
  value: ReactNode
  icon?: LucideIcon
}

interface StatTilesProps {
  stats: readonly Stat[]
  /**
   * "tall": the figure under its label. "small": the same, centred, with less room. "icon": the figure above its label,
   * beside an icon.
   */
  kind?: 'tall' | 'small' | 'icon'
}

/** Figures that are clear without an explanation. */
export const StatTiles = ({ stats, kind = 'tall' }: StatTilesProps) => (
  <dl className="stat-tiles" data-kind={kind}>
    {stats.map(({ label, value, icon: Icon }) => (
      <div key={label} className="surface-flat">
        <dt>
          {Icon && <Icon size={kind === 'icon' ? 20 : 14} aria-hidden />}
          {label}
        </dt>
        <dd>{value ?? MISSING}</dd>
      </div>
    ))}
  </dl>
)
