import type { LucideIcon } from 'lucide-react'
import { type ReactNode, useId } from 'react'
import '../../../ui/surface/surface.css'
import { InfoTip } from '../../../ui/tooltip/InfoTip'
import './missionCard.css'

interface MissionCardProps {
  title: string
  icon: LucideIcon
  subtitle?: string
  /** An explanation of the card, behind an icon. */
  help?: string
  /** One or two thirds of a row, if the window is wide enough. */
  width?: 'compact' | 'hero'
  children: ReactNode
}

export function MissionCard(props: MissionCardProps) {
  const { title, icon: Icon, subtitle, help, width = 'compact', children } = props
  const id = useId()
  return (
    <section className="surface-flat mission-card" data-width={width} aria-labelledby={id}>
      <header className="mission-card__head">
        <Icon size={18} aria-hidden />
        <div>
          <h2 id={id}>{title}</h2>
          {help && <InfoTip text={help} />}
          {subtitle && <p>{subtitle}</p>}
        </div>
      </header>
      <div className="mission-card__body">{children}</div>
    </section>
  )
}

interface MissionRowProps {
  title: string
  subtitle?: string
  /** Shown at the right end of the row. */
  children?: ReactNode
}

/** A plain line of a card. */
export const MissionRow = ({ title, subtitle, children }: MissionRowProps) => (
  <li className="mission-row">
    <div>
      <p title={title}>{title}</p>
      {subtitle && <small>{subtitle}</small>}
    </div>
    {children && <div className="mission-row__end">{children}</div>}
  </li>
)
