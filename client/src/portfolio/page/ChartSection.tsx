import type { CSSProperties, ReactNode } from 'react'
import { PanelHeading } from '../../ui/collapsible/PanelHeading'
import '../../ui/surface/surface.css'
import './dashboard.css'

interface ChartSectionProps {
  title: string
  subtitle?: ReactNode
  /** Stands before the title. */
  icon?: ReactNode
  /** Stands at the far end of the title's line, or under it where that line is too short. */
  headerRight?: ReactNode
  className?: string
  style?: CSSProperties
  children: ReactNode
}

/** The frame of every panel that tells something of the portfolio. */
export const ChartSection = (props: ChartSectionProps) => (
  <figure
    className={`surface-flat panel chart-section ${props.className ?? ''}`.trimEnd()}
    style={props.style}
    aria-label={props.title}
  >
    <div className="chart-section__header">
      <PanelHeading
        label={props.title}
        aside={props.headerRight && <div className="chart-section__aside">{props.headerRight}</div>}
      >
        {props.icon}
        {props.title}
      </PanelHeading>
      {props.subtitle && <p className="panel__subtitle">{props.subtitle}</p>}
    </div>
    {props.children}
  </figure>
)
