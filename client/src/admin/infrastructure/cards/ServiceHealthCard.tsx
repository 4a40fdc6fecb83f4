import type { LucideIcon } from 'lucide-react'
import type { ReactNode } from 'react'
import type { VendorFindings } from '../../../data/wire/admin/infrastructure'
import { useLanguageOptional } from '../../../state/language/LanguageProvider'
import { Surface } from '../../../ui/surface/Surface'
import { InfoTip } from '../../../ui/tooltip/InfoTip'
import { FindingsBadge } from './FindingsBadge'
import './serviceCard.css'
import { knownStatus, SERVICE_STATUS_STYLES } from './serviceStatus'

export interface Metric {
  label: string
  value: string | number
  isMuted?: boolean
}

interface ServiceHealthCardProps {
  title: string
  icon: LucideIcon
  status: string | null | undefined
  /** Explains the figures. */
  info?: ReactNode
  metrics: readonly Metric[]
  findings?: VendorFindings
  /** A bar under the figures. */
  children?: ReactNode
}

/** One service: whether it works, and its figures. */
export function ServiceHealthCard(props: ServiceHealthCardProps) {
  const { title, icon: Icon, info, metrics, findings, children } = props
  const language = useLanguageOptional()?.language ?? 'en'
  const status = knownStatus(props.status)
  const { label, isLoud } = SERVICE_STATUS_STYLES[status]
  return (
    <Surface treatment="flat" className="service-card" data-status={status}>
      <header>
        <h2 aria-label={title}>
          <Icon size={16} aria-hidden />
          {title}
          {info && <InfoTip text={info} />}
        </h2>
        <FindingsBadge findings={findings} />
        <span className="service-card__status" data-loud={isLoud}>
          {label[language]}
        </span>
      </header>
      <dl>
        {metrics.map((metric) => (
          <div key={metric.label} data-muted={metric.isMuted}>
            <dt>{metric.label}</dt>
            <dd>{metric.value}</dd>
          </div>
        ))}
      </dl>
      {children}
    </Surface>
  )
}
