import type { CSSProperties, ReactNode } from 'react'
import { PanelHeading } from '../../ui/collapsible/PanelHeading'
import '../../ui/surface/surface.css'
import './dashboard.css'

interface ChartSectionProps {
  title: string
  subtitle?: ReactNode
  /** Explains the title, or stands for it. */
  icon?: ReactNode
  headerRight?: ReactNode
  className?: string
  style?: CSSProperties
  children: ReactNode
}

/** The frame of every panel that tells something of the portfolio. */
export const ChartSection = (props: ChartSectionProps) => (
  <section
    className={`surface-flat panel ${props.className ?? ''}`.trimEnd()}
    style={props.style}
    aria-label={props.title}
  >
    <PanelHeading aside={props.headerRight}>
      {props.title}
      {props.icon}
    </PanelHeading>
    {props.subtitle && <p className="panel__subtitle">{props.subtitle}</p>}
    {props.children}
  </section>
)
